/*
 * Renders the filter's summary page: a touchable row for each criterion that the given list
 * supports, showing the current choice as text, then the apply and reset buttons. The component
 * keeps no choice of its own; small helpers turn the choice into phrases, a press on a row hands
 * that row's page to changePage, and the buttons call saveFilter and clearFilter.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { IButtonType, VeltoButton, VeltoTextInput } from '@/components';
import { TImage } from '@/components/images';
import { ETabBarColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { Member } from '@/server/operations/models';
import { defaultChosenStatuses } from '@/store/history/limits';
import { getProductMembers } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IHistoryScreensNames, TCallStatus } from '@/texts/enumIndex';
import { type FilterChoice, IFilterScreen } from './choice';
import type { FilterHost } from './useListFilter';

const { History, CallRecordList, VoiceMailList } = IHistoryScreensNames;
const { global, history, calls, callRecord } = texts;

/**
 * Names come out in the order of members, not of ids. Ids without a matching member are dropped,
 * and when no name remains, be it that nothing is chosen or that members is still undefined, the
 * text for all employees is shown.
 */
function getEmployeesList(ids: readonly string[], members: readonly Member[] = []) {
  const names = members.filter(({ id }) => ids.includes(id)).map(({ name }) => name);
  return names.join(', ') || history.allEmployees;
}

/**
 * Three statuses share calls.missedSection, which is why getCallsList has to remove duplicates.
 * The Record type makes the compiler demand a text for a status added later.
 */
const CALL_TEXTS: Record<TCallStatus, string> = {
  [TCallStatus.INTERNAL]: calls.internal,
  [TCallStatus.INCOMING_SUCCESSFUL]: calls.incoming,
  [TCallStatus.OUTGOING_FAILED]: calls.outgoingFailed,
  [TCallStatus.OUTGOING_SUCCESSFUL]: calls.outgoing,
  [TCallStatus.INCOMING_FAILED_RECALL_SUCCESS]: calls.missedSection,
  [TCallStatus.INCOMING_FAILED_RECALL_FAILED]: calls.missedSection,
  [TCallStatus.INCOMING_FAILED_NO_RECALL]: calls.missedSection,
};

function getCallsList(statuses: readonly TCallStatus[]) {
  // Comparing lengths is enough to recognise a full choice as long as the statuses are distinct
  // and come from the default list. An empty choice reads the same way.
  if (!statuses.length || statuses.length === defaultChosenStatuses.length) return history.allCalls;
  const kinds = statuses.map((status) => CALL_TEXTS[status]);
  // A Set keeps the first occurrence and its place: INCOMING_SUCCESSFUL followed by two of the
  // missed statuses gives the incoming text and then the missed one once.
  return [...new Set(kinds)].join(', ');
}

/**
 * Returns a list of no or one phrase, so that getDuration can spread both bounds and join what
 * exists. A bound of undefined or 0 adds nothing. Exactly 60 stays in seconds; anything above is
 * divided without rounding, so 90 becomes 1.5 minutes.
 */
const getBound = (phrase: string, seconds?: number) => {
  if (!seconds) return [];
  return seconds > 60
    ? [`${phrase} ${seconds / 60} ${global.minutes}`]
    : [`${phrase} ${seconds} ${global.seconds}`];
};

function getDuration({ durationMin, durationMax }: FilterChoice) {
  const { fromPhraseLowercase, toPhraseLowercase } = callRecord.global;
  const bounds = [...getBound(fromPhraseLowercase, durationMin), ...getBound(toPhraseLowercase, durationMax)];
  // With durationMin 30 and durationMax 720 the result is the from phrase with 30 seconds and then
  // the to phrase with 12 minutes. With neither bound history.any is shown.
  return bounds.join(' ') || history.any;
}

interface MainFilterProps {
  screen: FilterHost;
  choice: FilterChoice;
  changePage: (page: IFilterScreen) => void;
  saveFilter: () => void;
  clearFilter: () => void;
}

/** The sheet's first page: what is chosen, and the buttons that apply or drop it. */
export function MainFilter({ screen, choice, changePage, saveFilter, clearFilter }: MainFilterProps) {
  const members = useSelector(getProductMembers);
  // The hosts of a row are the lists that show it: History gets employees and calls,
  // CallRecordList gets employees, duration and tags, and VoiceMailList gets duration alone.
  const rows = [
    {
      hosts: [History, CallRecordList],
      page: IFilterScreen.employees,
      title: history.employees,
      value: getEmployeesList(choice.employees, members),
      icon: TImage.user,
    },
    {
      hosts: [History],
      page: IFilterScreen.calls,
      title: history.callStatus,
      value: getCallsList(choice.statuses),
      icon: TImage.ic_phone,
    },
    {
      hosts: [CallRecordList, VoiceMailList],
      page: IFilterScreen.duration,
      title: history.duration,
      value: getDuration(choice),
      icon: TImage.ic_phone,
    },
    {
      hosts: [CallRecordList],
      page: IFilterScreen.tags,
      title: callRecord.filters.tagFilterTitle,
      value: choice.tags.speechText || history.all,
      icon: TImage.ic_phone,
    },
  ];
  return (
    <View style={styles.page}>
      <VeltoText accessibilityRole="header" style={styles.title}>
        {history.filtration}
      </VeltoText>
      {rows
        .filter(({ hosts }) => (hosts as FilterHost[]).includes(screen))
        .map(({ page, title, value, icon }) => (
          <VeltoTextInput
            key={page}
            newStyle
            isTouchable
            editable={false}
            title={title}
            value={value}
            leftIcon={icon}
            leftIconStyle={styles.icon}
            onTouchablePress={() => changePage(page)}
          />
        ))}
      <VeltoButton title={global.apply} onPress={saveFilter} style={styles.apply} />
      <VeltoButton
        type={IButtonType.link}
        title={global.resetFilter}
        onPress={clearFilter}
        style={styles.reset}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 8, paddingTop: 32, paddingHorizontal: 16, paddingBottom: 24 },
  title: { ...textStyles.title, marginBottom: 12 },
  icon: { tintColor: ETabBarColors.iconInactive },
  apply: { marginTop: 16 },
  reset: { marginTop: 12 },
});
