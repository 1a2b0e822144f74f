/*
 * Puts a filter button above a list and runs the sheet of pages behind it. `useFilterDraft` holds
 * the applied filter, the choice, the draft and the current page; the component turns that page
 * into contents, title and buttons. Opening calls `begin`, a page's submit button passes the draft
 * to `choose`, and `saveFilter` applies the choice and hides the sheet. On Android the employees
 * and tags pages appear in a modal instead, driven by the same state.
 */
import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  dismissKeyboard,
  EAlert,
  TouchableOpacity,
  VeltoBottomSheet,
  type VeltoBottomSheetHandle,
  VeltoImage,
  VeltoModal,
} from '@/components';
import { TImage } from '@/components/images';
import { EGeneralColors, ETabBarColors } from '@/components/theme';
import { ownColors } from '@/platform/drawing/ownColors';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { Device } from '@/services/Device';
import { IVeltoStatusBarStyle } from '@/services/IVeltoStatusBarStyle';
import texts from '@/texts/catalogue';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import { spokenNames } from '@/texts/spoken';
import { CallsFilter } from './CallsFilter';
import { IFilterScreen, isNarrowed } from './choice';
import { DurationFilter } from './DurationFilter';
import { FilterModal } from './FilterModal';
import { MainFilter } from './MainFilter';
import { ManualDurationFilter } from './ManualDurationFilter';
import { TagsFilter } from './TagsFilter';
import { UserFilter } from './UserFilter';
import { useFilterDraft } from './useFilterDraft';
import type { FilterHost } from './useListFilter';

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

/**
 * The main page has no entry, so its sheet goes without a title.
 */
const TITLES: Partial<Record<IFilterScreen, string>> = {
  [employees]: history.employees,
  [calls]: history.callStatus,
  [tags]: callRecord.filters.sheetTitle,
  [duration]: history.duration,
  [manualDuration]: history.configure,
};

/**
 * Pages without an entry report nothing when submitted.
 */
const CONFIRMED: Partial<Record<IFilterScreen, TEvent>> = {
  [employees]: TEvent.RC_Filtering_Employees,
  [tags]: TEvent.RC_Filtering_Tags,
  [manualDuration]: TEvent.RC_Filtering_Time,
};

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
  const sheet = useRef<VeltoBottomSheetHandle>(null);
  const sheetState = useFilterDraft(screen, searchText);
  const { applied, choice, draft, page, changeDraft, choose, openPage, leavePage } = sheetState;

  // `begin` runs before the sheet becomes visible, so the sheet opens on the state it has
  // prepared.
  const open = () => {
    dismissKeyboard();
    sheetState.begin();
    sheet.current?.setVisible(true);
  };
  // Going back to the main page matters beyond the sheet: the Android modal is visible by `page`
  // alone, so a page left on tags would keep it open after the sheet had gone.
  const hide = () => {
    sheetState.showMain();
    sheet.current?.setVisible(false);
  };

  const saveFilter = () => {
    AnalyticsService.reportEvent(TEvent.History_ApplyFilters);
    sheetState.apply();
    hide();
  };
  // A page without an entry in `buttons` has no `clear`, no submit text and a disabled submit. The
  // missing text also makes the sheet's `onSubmit` null.
  const { clear, canSubmit = false, submitText } = sheetState.buttons[page] ?? {};
  const submitPage = () => {
    const event = CONFIRMED[page];
    // Only the list of call records reports these events; the draft becomes the choice for every
    // host.
    if (event && screen === CallRecordList) AnalyticsService.reportEvent(event);
    choose(draft);
  };

  /** The sheet's own ways to close it lead from a page back to the first one. */
  const goBack = (isClosing?: boolean) => {
    // On the main page every way back hides the sheet. Elsewhere a page with `clear` is reset by
    // its cancel button, which then reads `global.reset`, while closing, with `isClosing` true,
    // leaves the page instead.
    if (page === main) hide();
    else if (clear && !isClosing) clear();
    else leavePage();
  };

  // Functions rather than elements, so that only the current page is built.
  const pages: Record<IFilterScreen, () => ReactNode> = {
    [main]: () => (
      <MainFilter
        screen={screen}
        choice={choice}
        changePage={openPage}
        saveFilter={saveFilter}
        clearFilter={sheetState.clearAll}
      />
    ),
    [employees]: () => (
      <UserFilter selectedUsers={draft.employees} onChange={(next) => changeDraft({ employees: next })} />
    ),
    [calls]: () => (
      <CallsFilter chosenStatuses={draft.statuses} onChange={(statuses) => changeDraft({ statuses })} />
    ),
    [tags]: () => <TagsFilter tags={draft.tags} onChange={(next) => changeDraft({ tags: next })} />,
    // These cards skip the draft and choose at once. Both bounds are named, one as undefined:
    // "less" with 90 gives a `durationMax` of 90 and no `durationMin`, so a limit from the other
    // end isn't set beside it.
    [duration]: () => (
      <DurationFilter
        onSubmit={(seconds, isLess) =>
          choose({ durationMin: isLess ? undefined : seconds, durationMax: isLess ? seconds : undefined })
        }
        goToManual={() => openPage(manualDuration)}
      />
    ),
    // The whole draft is spread in, so the page finds both bounds among its props.
    [manualDuration]: () => <ManualDurationFilter {...draft} onChange={changeDraft} />,
  };

  // Both need the whole screen for their keyboard.
  const isOwnModal = Device.isAndroid && (page === employees || page === tags);
  // The text follows the same `clear` that `goBack` tests; changing one without the other would
  // make the button do something else than it says.
  const cancelText = clear ? global.reset : global.cancel;
  // The sheet and the modal are both in the tree, but `isOwnModal` lets only one of them hold the
  // page. While the modal has it, the sheet stays below without contents or title.
  return (
    <>
      <FilterButton isActive={isNarrowed(applied)} onPress={open} />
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

/**
 * The dot follows the applied filter, so choices made in the sheet don't light it until they are
 * applied. `selected` tells a screen reader the same.
 */
const FilterButton = ({ isActive, onPress }: { isActive: boolean; onPress: () => void }) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={spokenNames[TImage.ic_filter_inactive]}
    accessibilityState={{ selected: isActive }}
    onPress={onPress}
    style={styles.button}
  >
    <VeltoImage name={TImage.ic_filter_inactive} tintColor={ETabBarColors.iconInactive} />
    {isActive && <View style={styles.dot} />}
  </TouchableOpacity>
);

/**
 * The dot is positioned absolutely within the 44 by 44 button, so its coming and going doesn't
 * move the icon.
 */
const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  dot: {
    ...ownColors,
    position: 'absolute',
    top: 9,
    right: 7,
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: EGeneralColors.primary,
  },
});
