/*
 * Lays out an employee's card: the head with name, department and role, then groups of rows for
 * his settings, his groups, his contacts and his latest calls. It reads nothing from the store;
 * the data and what each press does come in as props. A section without rows is left out, except
 * the last, which ends with the row leading to all calls.
 */
import { StyleSheet, View } from 'react-native';
import { SettingsGroup } from '@/components';
import {
  Autosecretary,
  EmailIcon,
  GroupIcon,
  NumpadIcon,
  PhoneIcon,
  PhoneSettingsIcon,
} from '@/components/icons';
import { EFontWeight, EGeneralColors, ETextColors, EViewColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { type CallHistoryEntry, EAutoAttendantStatus, type Member } from '@/server/operations/models';
import { EBasicRoles } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { CallContextType } from '@/texts/enums/callTypes';
import { getPhoneNumberFormatted, maskKnownNumber } from '@/texts/format';
import { CARD_TEXT_START, ContainerItem } from './ContainerItem';
import { MemberCallRow } from './MemberCallRow';

const { employeeCard, newEmployee, byGroups } = texts.employees;
/**
 * The most calls shown on the card; with 8 given, the first 5 are drawn and the rest are reached
 * through the last row. They keep the order in which they were passed.
 */
const RECENT_CALLS = 5;

/** Whom the employee spoke with. */
const getPartner = ({ context_type, internal_number_desc, external_number_desc }: CallHistoryEntry) =>
  context_type === CallContextType.INTERNAL
    ? external_number_desc || internal_number_desc
    : getPhoneNumberFormatted(external_number_desc);

interface EmployeeCardViewProps {
  member: Member;
  /**
   * The role's name serves both as the badge and for the comparison with the robot's role. Without
   * it there is no badge, and the employee is treated as no robot.
   */
  role?: string;
  /**
   * Undefined is treated as an empty list, so the section then holds only the row that leads to
   * all calls.
   */
  calls?: readonly CallHistoryEntry[];
  /** What is shown is out of date: nothing of it can be edited yet. */
  isLocked: boolean;
  openAutoAttendant: () => void;
  openTelephony: () => void;
  openGroups: () => void;
  openCall: (call: CallHistoryEntry) => void;
  openCalls: () => void;
}

export function EmployeeCardView(props: EmployeeCardViewProps) {
  const { member, role, calls = [], openCall } = props;
  const { name, department, extension, mobile, email, groups, auto_secretary } = member;
  // Undefined for a member without auto_secretary. That differs from NOT_AVAILABLE, so the row is
  // drawn, with the value for off, as for any status but ACTIVE.
  const status = auto_secretary?.status;
  // A row without a title is dropped, the others get theirs as a string, which ContainerItem asks
  // for. With the extension 101 and no email, the first row stays as '101' and the email row
  // disappears. The number of the mobile is masked before this check, so what counts is the masked
  // text.
  const contacts = [
    { Icon: NumpadIcon, title: extension, subtitle: newEmployee.formTitle.internalNumber },
    { Icon: PhoneIcon, title: maskKnownNumber(mobile ?? ''), subtitle: texts.global.mobile },
    { Icon: EmailIcon, title: email, subtitle: texts.global.email },
  ].flatMap((row) => (row.title ? [{ ...row, title: String(row.title) }] : []));

  // The condition around the first group repeats those of its two rows, so that a robot whose auto
  // secretary is not available gets no empty frame. The lock disables only the telephony row; the
  // other rows merely open something. Contacts have no onPress and are therefore drawn without a
  // chevron, and their subtitles serve as keys because the three differ.
  return (
    <>
      <View style={styles.head}>
        <VeltoText accessibilityRole="header" aria-level={2} style={styles.name}>
          {name}
        </VeltoText>
        {Boolean(department) && <VeltoText style={styles.department}>{department}</VeltoText>}
        {role && (
          <View style={styles.badge}>
            <VeltoText style={styles.role}>{role}</VeltoText>
          </View>
        )}
      </View>
      {(status !== EAutoAttendantStatus.NOT_AVAILABLE || role !== EBasicRoles.robot) && (
        <SettingsGroup textStart={CARD_TEXT_START}>
          {status !== EAutoAttendantStatus.NOT_AVAILABLE && (
            <ContainerItem
              Icon={Autosecretary}
              title={texts.autoAttendant.title}
              value={status === EAutoAttendantStatus.ACTIVE ? employeeCard.on : employeeCard.off}
              onPress={props.openAutoAttendant}
            />
          )}
          {role !== EBasicRoles.robot && (
            <ContainerItem
              Icon={PhoneSettingsIcon}
              title={employeeCard.phone}
              disabled={props.isLocked}
              onPress={props.openTelephony}
            />
          )}
        </SettingsGroup>
      )}
      {groups && groups.length > 0 && (
        <SettingsGroup>
          <ContainerItem
            Icon={GroupIcon}
            title={groups.map((group) => group.name).join(', ')}
            subtitle={byGroups}
            onPress={props.openGroups}
          />
        </SettingsGroup>
      )}
      {contacts.length > 0 && (
        <SettingsGroup textStart={CARD_TEXT_START}>
          {contacts.map((row) => (
            <ContainerItem key={row.subtitle} {...row} />
          ))}
        </SettingsGroup>
      )}
      <SettingsGroup textStart={CARD_TEXT_START}>
        {calls.slice(0, RECENT_CALLS).map((call) => (
          <MemberCallRow key={call.context_id} item={call} getTitle={getPartner} onPress={openCall} />
        ))}
        <ContainerItem title={employeeCard.allCalls} onPress={props.openCalls} />
      </SettingsGroup>
    </>
  );
}

/**
 * The badge's radius of 12 is half its minimum height of 24, which makes its ends round while the
 * role fits on one line.
 */
const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: 4, marginBottom: 4 },
  name: {
    fontSize: 22,
    lineHeight: 26,
    fontWeight: EFontWeight.bold,
    textAlign: 'center',
    color: ETextColors.dark,
  },
  department: {
    fontSize: 15,
    lineHeight: 20,
    textAlign: 'center',
    color: EViewColors.statusBarOnboardingAndroid,
  },
  badge: {
    justifyContent: 'center',
    minHeight: 24,
    marginTop: 4,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: EGeneralColors.secondary,
  },
  role: { fontSize: 13, lineHeight: 18, fontWeight: EFontWeight.medium, color: EGeneralColors.white },
});
