import { type ReactNode, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  dismissKeyboard,
  EAlert,
  TouchableOpacity,
  VeltoBottomSheet,
  type VeltoBottomSheetHandle,
  VeltoImage,
  renderVeltoModal as VeltoModal,
} from '@/components';
import { useChange } from '@/components/hooks';
import { TImage } from '@/components/images';
import { EGeneralColors, ETabBarColors } from '@/components/theme';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { Device } from '@/services/Device';
import { IVeltoStatusBarStyle } from '@/services/IVeltoStatusBarStyle';
import type { ListFilterChange } from '@/store/history/filter';
import { defaultChosenStatuses } from '@/store/history/limits';
import texts from '@/texts/catalogue';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import { spokenNames } from '@/texts/spoken';
import { CallsFilter } from './CallsFilter';
import {
  defaultTags,
  emptyChoice,
  type FilterChoice,
  IFilterScreen,
  isNarrowed,
  isSameSet,
  toChoice,
} from './choice';
import { DurationFilter } from './DurationFilter';
import { FilterModal } from './FilterModal';
import { MainFilter } from './MainFilter';
import { ManualDurationFilter } from './ManualDurationFilter';
import { TagsFilter } from './TagsFilter';
import { UserFilter } from './UserFilter';
import { type FilterHost, isRecordHost, useListFilter } from './useListFilter';

const { History, WATSHistory, CallRecordList, VoiceMailList } = IHistoryScreensNames;
const { main, employees, calls, tags, duration, manualDuration } = IFilterScreen;
const { global, history, callRecord } = texts;

/** Each list has a sheet of its own: another one may lie below it in the same stack. */
const SHEETS: Record<FilterHost, EAlert | undefined> = {
  [History]: EAlert.filterManagerHistory,
  [WATSHistory]: undefined,
  [CallRecordList]: EAlert.filterManagerWatsHistory,
  [VoiceMailList]: EAlert.filterManagerVoiceMail,
};

const TITLES: Partial<Record<IFilterScreen, string>> = {
  [employees]: history.employees,
  [calls]: history.callStatus,
  [tags]: callRecord.filters.sheetTitle,
  [duration]: history.duration,
  [manualDuration]: history.configure,
};

const CONFIRMED: Partial<Record<IFilterScreen, TEvent>> = {
  [employees]: TEvent.RC_Filtering_Employees,
  [tags]: TEvent.RC_Filtering_Tags,
  [manualDuration]: TEvent.RC_Filtering_Time,
};

const withCount = (count: number) => (count > 0 ? `${global.choice} (${count})` : global.choice);

const READY = Device.isIOS ? global.ready : global.choice;

interface PageButtons {
  /** What the left button does in place of going back. */
  clear?: (() => void) | false;
  canSubmit: boolean;
  submitText: string;
}

interface FilterManagerProps {
  screen: FilterHost;
  /** What stands in the search field of a list of records. */
  searchText: string;
}

/**
 * The filter button with its sheet. Each page changes a draft, which its submit button makes the choice; only
 * "Применить" hands the choice to the list.
 */
export function FilterManager({ screen, searchText }: FilterManagerProps) {
  const { filter, changeFilter } = useListFilter(screen);
  const sheet = useRef<VeltoBottomSheetHandle>(null);
  const applied = useMemo(() => toChoice(filter), [filter]);
  const [choice, setChoice] = useState(applied);
  const [draft, setDraft] = useState(applied);
  const [page, setPage] = useState(main);

  // A chip taken away is no longer chosen in the sheet either.
  useChange(JSON.stringify(applied), () => setChoice(applied));

  const changeDraft = (change: Partial<FilterChoice>) => setDraft((before) => ({ ...before, ...change }));
  const openPage = (next: IFilterScreen) => {
    const { durationMin, durationMax } = next === manualDuration ? applied : choice;
    setDraft({ ...choice, durationMin, durationMax });
    setPage(next);
  };
  const choose = (next: Partial<FilterChoice>) => {
    setChoice({ ...choice, ...next });
    setPage(main);
  };
  const leavePage = () => setPage(page === manualDuration ? duration : main);

  const open = () => {
    dismissKeyboard();
    // Whatever closed the sheet last may have left another page.
    setPage(main);
    if (!isNarrowed(applied)) setChoice({ ...choice, employees: [] });
    sheet.current?.setVisible(true);
  };
  const hide = () => {
    setPage(main);
    sheet.current?.setVisible(false);
  };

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
  const saveFilter = () => {
    AnalyticsService.reportEvent(TEvent.History_ApplyFilters);
    changeFilter(toFilter(choice));
    hide();
  };
  const clearFilter = () => {
    setChoice(emptyChoice);
    changeFilter(toFilter(emptyChoice));
  };

  const clearTags = () => {
    changeDraft({ tags: defaultTags });
    if (!applied.tags.speechText) return;
    setChoice({ ...choice, tags: defaultTags });
    changeFilter({ tags: defaultTags });
  };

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
      canSubmit: draft.tags.speechText !== '',
      submitText: READY,
    },
    [manualDuration]: { canSubmit: true, submitText: READY },
  };
  const { clear, canSubmit = false, submitText } = pageButtons[page] ?? {};
  const submitPage = () => {
    const event = CONFIRMED[page];
    if (event && screen === CallRecordList) AnalyticsService.reportEvent(event);
    choose(draft);
  };

  /** The sheet's own ways to close it lead from a page back to the first one. */
  const goBack = (isClosing?: boolean) => {
    if (page === main) hide();
    else if (clear && !isClosing) clear();
    else leavePage();
  };

  const pages: Record<IFilterScreen, () => ReactNode> = {
    [main]: () => (
      <MainFilter
        screen={screen}
        choice={choice}
        changePage={openPage}
        saveFilter={saveFilter}
        clearFilter={clearFilter}
      />
    ),
    [employees]: () => (
      <UserFilter selectedUsers={draft.employees} onChange={(next) => changeDraft({ employees: next })} />
    ),
    [calls]: () => (
      <CallsFilter chosenStatuses={draft.statuses} onChange={(statuses) => changeDraft({ statuses })} />
    ),
    [tags]: () => <TagsFilter tags={draft.tags} onChange={(next) => changeDraft({ tags: next })} />,
    [duration]: () => (
      <DurationFilter
        onSubmit={(seconds, isLess) =>
          choose({ durationMin: isLess ? undefined : seconds, durationMax: isLess ? seconds : undefined })
        }
        goToManual={() => openPage(manualDuration)}
      />
    ),
    [manualDuration]: () => <ManualDurationFilter {...draft} onChange={changeDraft} />,
  };

  // Both need the whole screen for their keyboard.
  const isOwnModal = Device.isAndroid && (page === employees || page === tags);
  const cancelText = clear ? global.reset : global.cancel;
  return (
    <>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={spokenNames[TImage.ic_filter_inactive]}
        accessibilityState={{ selected: isNarrowed(applied) }}
        onPress={open}
        style={styles.button}
      >
        <VeltoImage name={TImage.ic_filter_inactive} tintColor={ETabBarColors.iconInactive} />
        {isNarrowed(applied) && <View style={styles.dot} />}
      </TouchableOpacity>
      <VeltoBottomSheet
        ref={sheet}
        bottomSheetId={SHEETS[screen]}
        title={isOwnModal ? undefined : TITLES[page]}
        isPullButtonEnabled
        isCloseButtonEnabled={Device.isIOS && page === main}
        isExtendedButtons={page === calls || page === manualDuration}
        isSwipeChildren={page}
        onBack={goBack}
        cancelText={cancelText}
        onSubmit={submitText ? submitPage : null}
        submitText={submitText}
        isSubmitEnabled={canSubmit}
      >
        {!isOwnModal && pages[page]()}
      </VeltoBottomSheet>
      <VeltoModal
        visible={isOwnModal}
        label={TITLES[page]}
        animationIn="slideInUp"
        animationOut="slideOutDown"
        statusBarStyle={IVeltoStatusBarStyle.default}
        onRequestClose={leavePage}
      >
        <FilterModal
          title={TITLES[page] ?? ''}
          onClose={leavePage}
          // What one types needs the room more than the buttons do.
          hidesButtons={page === tags}
          cancelText={cancelText}
          onBack={() => goBack()}
          submitText={submitText}
          isSubmitEnabled={canSubmit}
          onSubmit={submitPage}
        >
          {isOwnModal && pages[page]()}
        </FilterModal>
      </VeltoModal>
    </>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  dot: {
    position: 'absolute',
    top: 9,
    right: 7,
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: EGeneralColors.primary,
  },
});
