/*
 * Keeps the state of the filter's sheet in three layers: applied is derived from the list's stored
 * filter, choice is what the summary shows, and draft is what the open page edits. openPage copies
 * choice into draft, choose merges a change into choice and returns to the main page, and apply
 * converts choice to the list's own shape and sends it through changeFilter. Going back with
 * leavePage leaves choice as it was.
 */
import { useMemo, useState } from 'react';
import { useChange } from '@/components/hooks';
import { Device } from '@/services/Device';
import type { ListFilterChange, SpeechTags } from '@/store/history/filter';
import { defaultChosenStatuses } from '@/store/history/limits';
import texts from '@/texts/catalogue';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import {
  defaultTags,
  emptyChoice,
  type FilterChoice,
  IFilterScreen,
  isNarrowed,
  isSameSet,
  toChoice,
} from './choice';
import { type FilterHost, isRecordHost, useListFilter } from './useListFilter';

const { CallRecordList } = IHistoryScreensNames;
const { main, employees, calls, tags, duration, manualDuration } = IFilterScreen;
const { global } = texts;

const withCount = (count: number) => (count > 0 ? `${global.choice} (${count})` : global.choice);

/** Phones put a blank behind a suggested word: with it the server finds nothing. */
const trimTags = (tags: SpeechTags): SpeechTags => ({ ...tags, speechText: tags.speechText.trim() });

const READY = Device.isIOS ? global.ready : global.choice;

interface PageButtons {
  /** What the left button does in place of going back. */
  clear?: (() => void) | false;
  canSubmit: boolean;
  submitText: string;
}

/** What stands in the filter's sheet: the list's own filter, the choice, and the draft of the page that is open. */
export function useFilterDraft(screen: FilterHost, searchText: string) {
  const { filter, changeFilter } = useListFilter(screen);
  const applied = useMemo(() => toChoice(filter), [filter]);
  const [choice, setChoice] = useState(applied);
  const [draft, setDraft] = useState(applied);
  const [page, setPage] = useState(main);

  // A chip taken away is no longer chosen in the sheet either.
  useChange(JSON.stringify(applied), () => setChoice(applied));

  // The updater form lets two changes made before the next render both land; spreading this
  // render's draft would lose the first.
  const changeDraft = (change: Partial<FilterChoice>) => setDraft((before) => ({ ...before, ...change }));
  const openPage = (next: IFilterScreen) => {
    // The manual page starts from the bounds in force on the list, not from those merely chosen:
    // with a durationMin of 720 applied and 60 chosen it opens at 720. The other pages start from
    // choice.
    const { durationMin, durationMax } = next === manualDuration ? applied : choice;
    setDraft({ ...choice, durationMin, durationMax });
    setPage(next);
  };
  // Takes a part and fills the rest from choice. Tags are trimmed on the way in, so the draft may
  // keep a trailing blank while the user types.
  const choose = (next: Partial<FilterChoice>) => {
    setChoice({ ...choice, ...next, tags: trimTags(next.tags ?? choice.tags) });
    setPage(main);
  };
  // The manual page lies one step below duration, so going back from it takes two steps to reach
  // main.
  const leavePage = () => setPage(page === manualDuration ? duration : main);

  // Record lists know the employees as memberIds and also get the current search text; lists of
  // calls get employees and statuses only. The arrays are copied because choice holds them as
  // readonly.
  const toFilter = (next: FilterChoice): Partial<ListFilterChange> => {
    if (!isRecordHost(screen)) return { employees: [...next.employees], statuses: [...next.statuses] };
    const { durationMin, durationMax } = next;
    return {
      memberIds: [...next.employees],
      durationMin,
      durationMax,
      searchString: searchText,
      ...(screen === CallRecordList && { tags: next.tags }),
    };
  };
  // Passes emptyChoice on directly, since choice in this closure keeps its old value after
  // setChoice. For record lists the bounds go out as keys holding undefined, and that is what
  // overwrites the former ones when changeFilter merges the change.
  const clearFilter = () => {
    setChoice(emptyChoice);
    changeFilter(toFilter(emptyChoice));
  };

  const clearTags = () => {
    changeDraft({ tags: defaultTags });
    // When the list has no tags applied, resetting the draft suffices and the list is not loaded
    // again. Otherwise the removal reaches the list at once, without waiting for apply.
    if (!applied.tags.speechText) return;
    setChoice({ ...choice, tags: defaultTags });
    changeFilter({ tags: defaultTags });
  };

  // Rebuilt from draft and choice at each render. main and duration have no entry, so a lookup for
  // them gives undefined.
  const pageButtons: Partial<Record<IFilterScreen, PageButtons>> = {
    [employees]: {
      clear: draft.employees.length > 0 && (() => choose({ employees: [] })),
      canSubmit: !isSameSet(draft.employees, choice.employees),
      submitText: withCount(draft.employees.length),
    },
    [calls]: {
      clear:
        draft.statuses.length < defaultChosenStatuses.length &&
        !isSameSet(draft.statuses, choice.statuses) &&
        (() => setDraft(choice)),
      canSubmit: draft.statuses.length > 0,
      submitText: withCount(draft.statuses.length),
    },
    [tags]: {
      clear: draft.tags.speechText !== '' && clearTags,
      canSubmit: draft.tags.speechText.trim() !== '',
      submitText: READY,
    },
    [manualDuration]: { canSubmit: true, submitText: READY },
  };

  return {
    applied,
    choice,
    draft,
    page,
    buttons: pageButtons,
    changeDraft,
    choose,
    openPage,
    leavePage,
    showMain: () => setPage(main),
    /** Whatever closed the sheet last may have left another page. */
    begin: () => {
      setPage(main);
      // While nothing but the period narrows the list, employees picked earlier and never applied
      // are dropped; the rest of choice stays.
      if (!isNarrowed(applied)) setChoice({ ...choice, employees: [] });
    },
    apply: () => changeFilter(toFilter(choice)),
    clearAll: clearFilter,
  };
}
