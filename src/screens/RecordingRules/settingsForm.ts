import dayjs from 'dayjs';
import {
  type CallRecModeAll,
  type CallRecSettingsData,
  type ECallRecordModeType,
  ERectDest,
  ICallRecTariffMode,
} from '@/server/operations/models';
import type { RootState } from '@/store/state';
import { emailCheck } from '@/texts/format';
import { type Direction, everyDirection, fromFlags, toFlags } from './directions';

/** What can be set for a whole exchange. */
export interface RecordingForm {
  tariff: ICallRecTariffMode;
  storage: ERectDest;
  email: string;
  mode: ECallRecordModeType;
  directions: readonly Direction[];
  /** The employees who are not recorded, also those whom the list of employees lacks. */
  excludedIds: readonly number[];
}

/** The form as the server has it; nothing as long as a part of that is missing. */
export function readForm({ graphAPI: { data } }: RootState): RecordingForm | undefined {
  const mode = data.callRecMode?.find(({ active }) => active)?.mode;
  const settings = data.callRecSettings?.data;
  const all = data.callRecModeAll;
  if (!mode || !settings || !all || !data.callRecTariff) return undefined;
  const directions = fromFlags(all);
  return {
    mode,
    // Where recording was never connected, no tariff is in force.
    tariff: data.callRecTariff.find(({ active }) => active)?.mode ?? ICallRecTariffMode.disabled,
    storage: settings.rec_dest,
    email: settings.rec_mail ?? '',
    directions: directions.length ? directions : everyDirection,
    excludedIds: (all.exclude_members ?? []).map(({ id }) => Number(id)),
  };
}

const isSame = (one: unknown, other: unknown) =>
  Array.isArray(one) && Array.isArray(other)
    ? one.length === other.length && one.every((item) => other.includes(item))
    : one === other;

const getChanges = (form: RecordingForm, saved: RecordingForm): Partial<RecordingForm> =>
  Object.fromEntries(
    Object.entries(form).filter(([name, value]) => !isSame(value, saved[name as keyof RecordingForm])),
  );

export const isSameForm = (form: RecordingForm, saved: RecordingForm) =>
  Object.keys(getChanges(form, saved)).length === 0;

/** What the user has changed stays; the rest is as somebody else may have set it meanwhile. */
export const renewForm = (form: RecordingForm, saved: RecordingForm, read: RecordingForm): RecordingForm => ({
  ...read,
  ...getChanges(form, saved),
});

/** Whether recordings are sent to an address, be it beside the cloud. */
export const isSentByEmail = (storage: ERectDest) => {
  if (storage === ERectDest.cloud) return false;
  storage satisfies ERectDest.email | ERectDest.cloud_and_email;
  return true;
};

/** Recordings that are sent to nobody would be lost. */
export const isEmailMissing = ({ storage, email }: RecordingForm) =>
  isSentByEmail(storage) && (!email || Boolean(emailCheck(email)));

export const toSettings = (form: RecordingForm, { availability, ...stored }: CallRecSettingsData) => ({
  ...stored,
  rec_dest: form.storage,
  // An address that nobody asks for may have been left half typed.
  rec_mail: emailCheck(form.email) ? stored.rec_mail : form.email,
});

export const toModeAll = ({ directions, excludedIds }: RecordingForm): CallRecModeAll => ({
  ...toFlags(directions),
  exclude_members: excludedIds.map((id) => ({ id })),
});

const LONGEST_PRICE = 5;

/** A month's price by the day, as long as this month is. */
export const getDayPrice = (monthPrice: number) =>
  String(monthPrice / dayjs().daysInMonth())
    .slice(0, LONGEST_PRICE)
    .replace(/\.$/, '');
