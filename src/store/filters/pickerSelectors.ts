import { createSelector } from '@reduxjs/toolkit';
import { getAniNumbers } from '../aniNumbers/selectors';
import type { RootState } from '../state';

// What the analytics filter can be narrowed to. These stand outside the selector index, whose `getGroups`
// gives the groups themselves.

export interface PickerOption {
  number_title?: string | null;
  number: string;
}

const toOptions = (data: PickerOption[]) => ({ data, numbers: data.map(({ number }) => number) });

export const getNumbers = createSelector([getAniNumbers], (regions) =>
  toOptions(
    regions.flatMap(({ data }) => data.map(({ number_title, number }) => ({ number_title, number }))),
  ),
);

export const getGroups = createSelector([({ graphAPI }: RootState) => graphAPI.data.groups], (groups) =>
  toOptions((groups ?? []).map(({ id, name }) => ({ number_title: name, number: id }))),
);
