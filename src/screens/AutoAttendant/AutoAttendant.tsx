/*
 * Lists the rules of the employee in the store and opens the editor for one of them or for a new
 * one. The employee travels whole in the route params, and the editor builds the list it saves
 * from that copy. An outdated copy would therefore overwrite newer rules, so the buttons are
 * locked while data is loading or saving. If reading the employee fails, a retry takes the place
 * of the list.
 */
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { IButtonType, LoadState, Page, Pressable, SettingsGroup, Spinner, VeltoButton } from '@/components';
import { ChevronIcon } from '@/components/icons';
import { EGeneralColors, ETextColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import {
  ILoaderName,
  isRequestStateError,
  isRequestStateLoading,
  updateEmployeeLoader,
} from '@/server/loaders';
import type { AutoAttendantRule, Member } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { employeesAC } from '@/store/actionCreatorIndex';
import { getProductId, getSingleEmployee, selectRequestState } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';

const { title, enable, disable, addRule, max } = texts.autoAttendant;
/**
 * With four rules the button to add one is still there; with five a text takes its place.
 */
const MAX_RULES = 5;
/**
 * These selectors are made once, outside the component, so that a render doesn't create new ones.
 */
const getListState = selectRequestState(ILoaderName.EmployeesList);
const getMemberState = selectRequestState(ILoaderName.Employee);
const getUpdateState = selectRequestState(updateEmployeeLoader.key);

/** What happens to the calls that an employee doesn't answer, rule by rule. */
export function AutoAttendant({ navigation }: ScreenProps<'AutoAttendant'>) {
  const member = useSelector(getSingleEmployee) as Member | undefined;
  const isListLoading = isRequestStateLoading(useSelector(getListState));
  const memberState = useSelector(getMemberState);
  const isMemberLoading = isRequestStateLoading(memberState);
  const dispatch = useDispatch();
  const productId = useSelector(getProductId) ?? '';
  // The editor can be left while it saves. What is shown until the rules are read again is out of date.
  const isSaving = isRequestStateLoading(useSelector(getUpdateState));
  // Either kind of loading may replace the employee, so an editor opened now could start from
  // rules that are about to change.
  const isLocked = !member || isListLoading || isMemberLoading || isSaving;
  // It is empty both before the employee is known and when he has no rules; isLocked keeps the
  // first case from being edited.
  const rules = member?.auto_secretary?.rules ?? [];

  const open = async (event: TEvent, rule?: AutoAttendantRule) => {
    // Failed reporting is swallowed, as it must not keep the editor from opening.
    await AnalyticsService.reportEvent(event).catch(() => undefined);
    // The wait above gives time to leave the screen or to press again. Once the first press has
    // navigated, the screen has lost focus and a second press opens nothing more.
    if (!member || !navigation.isFocused()) return;
    // Without a rule in the params the editor adds one. A rule that is the last one left can't be
    // deleted there.
    navigation.navigate(
      'AutoAttendantRule',
      rule ? { member, rule, isAllowDeleted: rules.length > 1 } : { member },
    );
  };

  // The rules that are known may be those from before the last change.
  if (member && isRequestStateError(memberState)) {
    // Trying again reads just this employee. When that works, the state is no longer an error and
    // the list returns.
    return (
      <Page title={title}>
        <LoadState
          state={memberState}
          onRetry={() => dispatch(employeesAC.getEmployee({ productId, memberId: member.id }))}
        />
      </Page>
    );
  }
  return (
    <Page title={title}>
      {rules.length > 0 && (
        <SettingsGroup>
          {rules.map((rule, index) => (
            <Pressable
              key={rule.id ?? `new ${index}`}
              disabled={isLocked}
              onPress={() => open(TEvent.AS_Edit, rule)}
              style={styles.row}
            >
              <VeltoText style={[styles.name, !rule.active && styles.off]}>{rule.name}</VeltoText>
              <VeltoText style={styles.state}>{rule.active ? enable : disable}</VeltoText>
              <ChevronIcon />
            </Pressable>
          ))}
        </SettingsGroup>
      )}
      {isListLoading && <Spinner size="small" color={ETextColors.hint} />}
      {rules.length < MAX_RULES ? (
        <VeltoButton
          type={IButtonType.main}
          title={addRule}
          disabled={isLocked}
          onPress={() => open(TEvent.AS_Create)}
          style={styles.below}
        />
      ) : (
        <VeltoText style={[styles.below, styles.max]}>{max}</VeltoText>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingLeft: 16, paddingRight: 12 },
  name: { ...textStyles.row, flex: 1, marginVertical: 12, marginRight: 12 },
  off: { color: EGeneralColors.secondary },
  state: { marginRight: 8, fontSize: 15, lineHeight: 20, color: EGeneralColors.secondary },
  below: { marginTop: 8 },
  max: { fontSize: 15, lineHeight: 20, textAlign: 'center', color: EGeneralColors.secondary },
});
