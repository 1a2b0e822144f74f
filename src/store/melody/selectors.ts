/*
 * Picks the melodies of the chosen product out of those stored by product id, and shapes them for
 * the pickers. Both the sectioned list and the search by id go through getProductMelodies, so
 * neither can show a melody of another product.
 */
import { createSelector } from '@reduxjs/toolkit';
import { ILoaderName } from '@/server/loaders';
import type { Melody } from '@/server/operations/models';
import { compareBy } from '@/server/operations/numberSorting';
import texts from '@/texts/catalogue';
import { selectRequestState } from '../graphAPI/loaderSelectors';
import { getProductId } from '../product/selectors';
import type { RootState } from '../state';

export enum IMelodySectionType {
  /** The choice of no melody. */
  zeroValue = 'zeroValue',
  /**
   * Its section below has a title but no melodies.
   */
  default = 'default',
  /** Of the customer. */
  added = 'added',
  /** Of the exchange. */
  system = 'system',
}

export interface MelodySection {
  title: string;
  type: IMelodySectionType;
  /**
   * The id is widened to null for the entry that stands for no melody.
   */
  data: (Omit<Melody, 'id'> & { id: string | null })[];
}

const zeroValue: MelodySection = {
  title: '',
  type: IMelodySectionType.zeroValue,
  data: [{ id: null, name: texts.dashboard.settings.ivrSchemeCreate.noMelody, is_system: false }],
};

/**
 * One shared array, so that the result without a product keeps its identity and causes no new
 * render.
 */
const noSections: MelodySection[] = [];

/**
 * Upper and lower case count alike, as in 'A' and 'a'.
 */
const compareMelodies = compareBy<Melody>(({ name }) => name.toLowerCase());

/** Product id to its melodies. */
export const getMelodiesSettings = ({ graphAPI }: RootState) => graphAPI.data.melodies;

/** None of the chosen product loaded yet is no list; without a product there is nothing to choose from. */
const getProductMelodies = (state: RootState): readonly Melody[] | undefined => {
  const productId = getProductId(state);
  return productId === undefined ? undefined : getMelodiesSettings(state)[productId];
};

/** The chosen product's melodies as the pickers show them. */
export const getMelodiesList = createSelector(
  [getProductId, getProductMelodies, (_: RootState, withZeroValue = false) => withZeroValue],
  (productId, melodies, withZeroValue): MelodySection[] => {
    // No sections at all here, not even the choice of none. With a product whose melodies aren't
    // loaded the sections do come, only empty.
    if (productId === undefined) return noSections;

    const { default: byDefault, added, standard } = texts.global;
    // Copied first, because sort works in place and the array belongs to the store.
    const sorted = [...(melodies ?? [])].sort(compareMelodies);
    return [
      ...(withZeroValue ? [zeroValue] : []),
      { title: byDefault, type: IMelodySectionType.default, data: [] },
      { title: added, type: IMelodySectionType.added, data: sorted.filter(({ is_system }) => !is_system) },
      { title: standard, type: IMelodySectionType.system, data: sorted.filter(({ is_system }) => is_system) },
    ];
  },
);

/**
 * Undefined when there is no product, when its melodies aren't loaded, or when none has this id; a
 * caller can't tell these apart by the result.
 */
export const getMelody = (state: RootState, melodyId?: string | null): Melody | undefined =>
  getProductMelodies(state)?.find(({ id }) => id === melodyId);

export const getMelodiesRequestState = selectRequestState(ILoaderName.MelodiesList);
