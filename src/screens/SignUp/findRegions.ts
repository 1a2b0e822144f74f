import type { DidRegion } from '@/server/operations/models';
import texts from '@/texts/catalogue';

/** Numbers without a city: there are always some. */
const wholeCountry: DidRegion = { region_name: texts.mainRegions.country, did_prefix: '8800' };
const SHORTEST_NAME = 3;

/** Some phones put a second blank or hyphen by themselves. */
const normalise = (text: string) =>
  text.trim().replace('  ', ' ').replace('--', '-').replace(' -', '-').replace('- ', '-');

/** Finds regions by digits of their prefix or by a part of their name. */
export function findRegions(regions: readonly DidRegion[], typed: string): readonly DidRegion[] {
  const text = normalise(typed);
  const find = (isFound: (region: DidRegion) => boolean) => {
    const found = regions.filter(isFound);
    return found.length > 0 ? found : [wholeCountry];
  };
  if (/^\d+$/.test(text)) return find(({ did_prefix }) => did_prefix.includes(text));
  if (text.length < SHORTEST_NAME || !/^[а-яёa-z][а-яёa-z\d -]*$/i.test(text)) return [];
  return find(({ region_name }) => region_name.includes(text));
}
