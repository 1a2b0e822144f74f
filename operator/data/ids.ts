import type { ProductProfile } from '../model';

/** Three digits of the exchange begin the ids of all that belongs to it; no id outgrows 32 bits. */
const idsFrom = ({ id }: ProductProfile, first: number, amount: number) =>
  Array.from({ length: amount }, (_, index) => `${id.slice(3, 4)}${id.slice(-2)}${first + index}`);

export const memberIds = (profile: ProductProfile) => idsFrom(profile, 101, profile.members);
export const groupIds = (profile: ProductProfile) => idsFrom(profile, 501, profile.groups);
export const schemeIds = (profile: ProductProfile) => idsFrom(profile, 601, profile.schemes);
export const lineIds = (profile: ProductProfile) => idsFrom(profile, 701, profile.lines);
export const lineProfileIds = (profile: ProductProfile) => idsFrom(profile, 801, profile.lines);
export const listNumberIds = (profile: ProductProfile) => idsFrom(profile, 901, 3);

/** From here on the ids of what people create. */
export const firstNewId = (profile: ProductProfile) => Number(idsFrom(profile, 9000, 1)[0]);
