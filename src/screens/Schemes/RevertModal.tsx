/*
 * Lets the user choose the target of a forwarding step: a group, an employee, an outside phone
 * number or a SIP address. A press on a row hides the sheet and opens the screen for that kind,
 * and the step changes when that screen calls back with a choice. All changes go through
 * setAttributes with the id of the step, so the sheet holds no copy of the attributes. The stored
 * target also decides what the opened screen shows as already chosen.
 */
import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNewGroup } from '@/blocks/NewGroup';
import { EAlert, Pressable, useSheetId, VeltoBottomSheet, type VeltoBottomSheetHandle } from '@/components';
import { ChevronIcon } from '@/components/icons';
import { EGeneralColors, StylesHelper, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { EIVRSchemeTarget, type IVRItemAttributes } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { ExternalPhoneScreenMode } from '@/texts/enums/screenModes';
import { sipNumberCheck } from '@/texts/format';
import type { DropItem } from './schemeModel';

const { employees } = texts;
const { ivrSchemeCreate } = texts.dashboard.settings;
const { acd, member, number } = EIVRSchemeTarget;

interface RevertModalProps {
  ref: RefObject<VeltoBottomSheetHandle | null>;
  navigation: ScreenNavigation;
  /** The step whose calls are forwarded. */
  item?: DropItem;
  /**
   * The function passed in receives the current attributes of the step and returns the ones to
   * keep. Returning the same object means no change.
   */
  setAttributes: (itemId: string, toAttributes: (attributes: IVRItemAttributes) => IVRItemAttributes) => void;
}

/** Asks where a call is forwarded to. */
export function RevertModal({ ref, navigation, item, setAttributes }: RevertModalProps) {
  const sheetId = useSheetId(EAlert.schemeList);
  const { hasGroups, makeGroup } = useNewGroup(navigation);
  // Without an item all four are undefined, so nothing is preselected and the number form starts
  // empty.
  const { target, fwd_target_id, fwd_number, timeout } = item?.properties.attributes ?? {};
  // The callbacks below hold on to this id from the render in which a row was pressed, so a late
  // answer still goes to the step the sheet was opened for.
  const id = item?.id ?? '';

  // Builds the attributes afresh, so what belonged to the former target, such as fwd_number or
  // timeout, does not linger. Ids are compared as numbers because the pickers give strings. With
  // group 7 and a timeout of 30 stored, choosing '7' keeps both, while '8' leaves just the target
  // and fwd_target_id 8.
  const setTarget = (kind: typeof acd | typeof member, targetId: string) =>
    setAttributes(id, (before) =>
      // Who is chosen again keeps how he is called: only the web cabinet can set that.
      before.target === kind && Number(before.fwd_target_id) === Number(targetId)
        ? before
        : { target: kind, fwd_target_id: Number(targetId) },
    );

  // With no group to choose from, the list would be empty, so a new group is made instead and
  // becomes the target once it is handed back.
  const chooseGroup = () => {
    if (!hasGroups) return makeGroup((group) => setTarget(acd, group.id));
    navigation.navigate(
      'GroupChange',
      {
        title: employees.groupChange,
        activeGroupIds: target === acd && fwd_target_id ? [String(fwd_target_id)] : [],
        rootScreen: 'IVRSchemeCreate',
        isNotMultiSelect: true,
        showSaveBtn: true,
        // Two steps on purpose: the outer function takes the group, and the one it returns does
        // the setting when the group screen calls it.
        getGroup: (group) => () => setTarget(acd, group.id),
      },
      'IVRSchemeCreate',
    );
  };
  // Groups and employees share fwd_target_id, so the id counts only together with its target.
  // Otherwise group 7 would appear here as employee 7.
  const chooseEmployee = () =>
    navigation.navigate('CallRecordEmployeeList', {
      selectedId: target === member && fwd_target_id ? String(fwd_target_id) : null,
      setEmployee: (employee) => setTarget(member, employee.id),
    });
  const askNumber = (formMode: ExternalPhoneScreenMode) => {
    const isSip = formMode === ExternalPhoneScreenMode.sip;
    // Phone numbers and SIP addresses are both stored under the target number, and sipNumberCheck
    // tells them apart. If it gives false for the stored value, the phone form opens with that
    // value and its timeout, and the SIP form opens blank.
    const isSameKind = target === number && sipNumberCheck(fwd_number) === isSip;
    navigation.navigate('ExternalPhone', {
      formMode,
      withTimeout: true,
      defaultValue: isSameKind ? fwd_number : '',
      timeout: isSameKind ? timeout : undefined,
      // Replaces the attributes as a whole, so a former fwd_target_id is dropped. The waiting time
      // is turned into a number before it is stored.
      onSubmit: (value, waitTime) =>
        setAttributes(id, () => ({ target: number, fwd_number: value, timeout: Number(waitTime) })),
    });
  };

  const close = () => ref.current?.setVisible(false);
  const rows = [
    { title: employees.group, open: chooseGroup },
    { title: employees.employee, open: chooseEmployee },
    { title: ivrSchemeCreate.externalPhone, open: () => askNumber(ExternalPhoneScreenMode.phone) },
    { title: ivrSchemeCreate.externalSip, open: () => askNumber(ExternalPhoneScreenMode.sip) },
  ];

  return (
    <VeltoBottomSheet
      ref={ref}
      bottomSheetId={sheetId}
      title={ivrSchemeCreate.revertTo}
      titleTextStyle={Device.isSE && styles.narrowTitle}
      isPullButtonEnabled
      isCloseButtonEnabled
      isHeaderDeliverDisable
      onSubmit={null}
      onClose={() => {
        // The sheet tells of its closing once, whatever has closed it.
        AnalyticsService.reportEvent(TEvent.Scheme_Callforward);
        close();
      }}
    >
      <View style={styles.rows}>
        {rows.map(({ title, open }) => (
          <Pressable
            key={title}
            onPress={() => {
              // The sheet is told to hide before the next screen opens, so that it does not stay
              // up over it.
              close();
              open();
            }}
            style={styles.row}
          >
            <VeltoText style={styles.text}>{title}</VeltoText>
            <ChevronIcon />
          </Pressable>
        ))}
      </View>
    </VeltoBottomSheet>
  );
}

const styles = StyleSheet.create({
  narrowTitle: { fontSize: 16 },
  rows: { gap: 8, paddingTop: 8, paddingHorizontal: 16, paddingBottom: 24 },
  row: {
    ...StylesHelper.elevationLevel1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingLeft: 16,
    paddingRight: 12,
    borderRadius: 8,
    backgroundColor: EGeneralColors.white,
  },
  text: { ...textStyles.row, flex: 1, marginVertical: 12 },
});
