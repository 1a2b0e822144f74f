import type { VeltoRadioButtonProps } from './Row';

export type RadioItemId = string | number;

/** One row; whatever else a row can take goes to it, and the list's own settings win. */
export interface RadioListItem extends VeltoRadioButtonProps {
  id: RadioItemId;
  /** The row never becomes selected; a press only calls `onPress`. */
  notSelected?: boolean;
}

export interface RadioListGroup {
  /** Stands above the rows when there are several groups, and tells the groups apart. */
  title?: string;
  list: readonly RadioListItem[];
}

/** The ids of the selected rows by their group's title. */
export type Selection = ReadonlyMap<string, ReadonlySet<RadioItemId>>;

type Groups = readonly RadioListGroup[];

const isMarked = ({ isSelected }: RadioListItem) => Boolean(isSelected);

const selectOne = (title: string, id: RadioItemId): Selection => new Map([[title, new Set([id])]]);

/** The rows marked by the caller: all of them, or with a single choice the first one of the last group. */
export const getSelected = (groups: Groups, isMultiple: boolean): Selection => {
  if (!isMultiple) {
    const group = groups.findLast(({ list }) => list.some(isMarked));
    const item = group?.list.find(isMarked);
    return group && item ? selectOne(group.title ?? '', item.id) : new Map();
  }
  const selection = new Map<string, Set<RadioItemId>>();
  for (const { title = '', list } of groups) {
    const ids = selection.get(title) ?? new Set();
    for (const { id } of list.filter(isMarked)) ids.add(id);
    selection.set(title, ids);
  }
  return selection;
};

export const pressItem = (selection: Selection, title: string, id: RadioItemId, isMultiple: boolean) => {
  if (!isMultiple) return selectOne(title, id);
  const ids = new Set(selection.get(title));
  if (!ids.delete(id)) ids.add(id);
  return new Map(selection).set(title, ids);
};
