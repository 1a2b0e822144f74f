import type { DidNumber, DidRegion } from '@/server/operations/models';
import texts from '@/texts/catalogue';

export interface NumberSection extends DidRegion {
  /** Roubles, once and a month, as the first numbers cost that cost anything. */
  installCost: number;
  abonCost: number;
  numbers: DidNumber[];
}

const { moscow, petersburg, country } = texts.mainRegions;

const regions: DidRegion[] = [
  { region_name: moscow, did_prefix: '495' },
  { region_name: petersburg, did_prefix: '812' },
  { region_name: country, did_prefix: '8800' },
];

export const BATCH = 3;

/** The three main regions with as many of their numbers of one type as have been asked for, a batch at a time. */
export function getNumberSections(
  free: readonly DidNumber[],
  beautyRating: number,
  batches: Readonly<Record<string, number>>,
): NumberSection[] {
  return regions.map((region) => {
    const numbers = free
      .filter(
        ({ didPrefix, ...number }) => didPrefix === region.did_prefix && number.beautyRating === beautyRating,
      )
      .slice(0, BATCH * (batches[region.did_prefix] ?? 1));
    const firstOfBatches = numbers.filter((_number, index) => index % BATCH === 0);
    const getFee = (name: 'installCost' | 'abonCost') =>
      Number(firstOfBatches.find((number) => Number(number[name]))?.[name] ?? 0);
    return { ...region, numbers, installCost: getFee('installCost'), abonCost: getFee('abonCost') };
  });
}
