/*
 * Runs one sheet for two lists. Opening picks the list, ticks gather in a draft, and submitting
 * writes that draft into the filter with a single dispatch, while cancelling drops it. The caller
 * renders the returned sheet and decides when to open it or forget the draft.
 */
import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { businessAnalyticsAC } from '@/store/actionCreatorIndex';
import type { getNumbers } from '@/store/filters/pickerSelectors';
import type { BusinessAnalyticFilter } from '@/store/filters/state';
import texts from '@/texts/catalogue';
import { FilterSheet } from './FilterSheet';
import { ListFilter } from './ListFilter';

const { capNumbers, capGroups } = texts.dashboard.businessAnalytics.businessAnalyticsMain;

type Edited = 'numbers' | 'group_ids';

type Listed = ReturnType<typeof getNumbers>;

/** The sheet in which numbers or groups are ticked. */
export function useListPicker(filter: BusinessAnalyticFilter, lists: Readonly<Record<Edited, Listed>>) {
  const dispatch = useDispatch();
  const [isPickerVisible, setIsPickerVisible] = useState(false);
  const [edited, setEdited] = useState<Edited>('numbers');
  /** What is ticked, but not confirmed. */
  const [draft, setDraft] = useState<string[]>();

  const open = (list: Edited) => {
    // Ticks among the groups wait for whoever has closed the sheet by a press beside it.
    if (list === 'numbers' || list !== edited) setDraft(undefined);
    setEdited(list);
    setIsPickerVisible(true);
  };
  const cancel = () => {
    setDraft(undefined);
    setIsPickerVisible(false);
  };
  // An empty draft is still a draft: with everything unticked the list shows no ticks and submit
  // is disabled, instead of the filter's choice coming back.
  const selected = draft ?? filter[edited];
  // Confirms groups as well as numbers. Cancelling first loses nothing, since selected was already
  // read in this render.
  const submitNumbers = () => {
    cancel();
    dispatch(businessAnalyticsAC.setFilter({ ...filter, [edited]: selected }));
  };

  const isOfNumbers = edited === 'numbers';
  // The position of the first chosen id among these values tells where the list opens; an id that
  // isn't there gives -1, which is raised to 0.
  const { data: options, numbers: values } = lists[edited];

  return {
    open,
    // Drops waiting ticks without touching the sheet's visibility. TopFilters calls it when a
    // range of days is confirmed.
    forget: () => setDraft(undefined),
    sheet: (
      <FilterSheet
        isVisible={isPickerVisible}
        title={isOfNumbers ? capNumbers : capGroups}
        submitText={texts.global.submit}
        isSubmitEnabled={selected.length > 0}
        onSubmit={submitNumbers}
        onCancel={cancel}
        onClose={() => setIsPickerVisible(false)}
      >
        <ListFilter
          key={edited}
          options={options}
          isOfNumbers={isOfNumbers}
          selected={selected}
          onChange={setDraft}
          startAt={Math.max(values.indexOf(filter[edited][0]), 0)}
        />
      </FilterSheet>
    ),
  };
}
