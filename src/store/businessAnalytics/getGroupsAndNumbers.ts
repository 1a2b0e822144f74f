import { dateUnit } from '@/texts/DateUtil';
import { getGroups, getNumbers } from '../filters/pickerSelectors';
import type { RootState } from '../state';

/** What the analytics cover unless a filter narrows them. */
export const getGroupsAndNumbers = (state: RootState, period?: dateUnit) => ({
  numbers: getNumbers(state),
  groups: getGroups(state),
  period: period || dateUnit.month,
});
