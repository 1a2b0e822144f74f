/*
 * Draws the form from its props and reports edits to the parent; it keeps no state of its own.
 * Values come in as fields, and typed text goes back through onChange as a partial change, for
 * both number fields after normalizing. Whether a member is given separates editing from creating,
 * and a robot role takes away the phone, the further details and the deletion. The notes between
 * the cards are worked out from the same draft, so they follow choices that are not saved yet.
 */
import { StyleSheet } from 'react-native';
import { InfoBlock, infoStyles, PaidByPeriod } from '@/blocks/UpSale';
import { CardField, CardNote, Page, SettingsGroup } from '@/components';
import { ContactIcon } from '@/components/icons';
import { EGeneralColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { isRobotRole, type Member } from '@/server/operations/models';
import { PERMISSION } from '@/services/PermissionService';
import { usePermission } from '@/services/usePermission';
import { usePaidOption } from '@/store/hooks/usePaidOption';
import { isSubscribed } from '@/store/product/options';
import texts from '@/texts/catalogue';
import { IServices } from '@/texts/enums/services';
import { maskKnownNumber, toNoBreaks } from '@/texts/format';
import { countGroups } from './countGroups';
import { EmployeeDeleteBlock } from './EmployeeDeleteBlock';
import { ExtraEmployeeAlert } from './ExtraEmployeeAlert';
import {
  type CheckedField,
  type EmployeeFields,
  type FieldErrors,
  typeExtension,
  typeMobile,
} from './fields';
import { findFormerPhone } from './formerPhone';
import { GroupsEmptied } from './GroupsEmptied';
import { GroupsRinging } from './GroupsRinging';
import { toCalledMember } from './groupsRingingOtherwise';

const { form, newEmployee, employeeCard, editEmployee, upSale, contactList } = texts.employees;
const { formTitle } = newEmployee;
const { position: positionTitle, department: departmentTitle } = employeeCard.cardItemTitlesList;
const { enterNumber, email: emailTitle, cancel, ready } = texts.global;

interface EmployeeFormViewProps {
  title: string;
  isInner: boolean;
  /** The employee to edit; without one the form creates. */
  member?: Member;
  /**
   * The draft belongs to the parent: what is typed appears only once it has come back through this
   * prop.
   */
  fields: EmployeeFields;
  /**
   * Only marks fields as wrong here; the texts in it are not displayed by this view.
   */
  errors: FieldErrors;
  /**
   * Without it the group row is left out together with both notes on groups.
   */
  hasGroups: boolean;
  isBusy: boolean;
  /**
   * Takes just the fields that differ, such as { name } while the name is typed, and the others
   * must be kept by the receiver.
   */
  onChange: (changes: Partial<EmployeeFields>) => void;
  /**
   * Called when the phone or the email loses focus; the other fields do not report it.
   */
  onLeaveField: (name: CheckedField) => void;
  /**
   * Offered only for a new employee, as is openContacts. An existing one has no row for the
   * device.
   */
  openDevices: () => void;
  openRoles: () => void;
  openGroups: () => void;
  openContacts: () => void;
  onCancel: () => void;
  /**
   * The button for it is disabled when a new employee may not be created. An edit is not held back
   * by that permission.
   */
  onSubmit: () => void;
  /**
   * Passed on to EmployeeDeleteBlock, which asks first; it is not offered for a new employee or a
   * robot.
   */
  onDelete: () => void;
  /** While it is asked whether to pay for one more. */
  extraEmployee?: { onAdd: () => void; onClose: () => void };
}

export function EmployeeFormView(props: EmployeeFormViewProps) {
  const { title, isInner, member, fields, errors, hasGroups, isBusy, onChange, onLeaveField, extraEmployee } =
    props;
  const { name, insideNumber, phone, device, role, groups, email, position, department } = fields;
  // Goes by the role in the draft. While it is a robot's, the role row is disabled, so it cannot
  // be changed from here.
  const isRobot = isRobotRole(role?.id);
  const paidRoles = usePaidOption(IServices.ROLES_EXTEND);
  const canCreate = usePermission(PERMISSION.CREATE_MEMBERS);
  // Stays undefined for a new employee or when no former number is found, and the note below is
  // then left out.
  const formerPhone = member && findFormerPhone(member, phone)?.number;

  // Both number fields pass the old value along with the new text, so the helper can compare them:
  // a digit typed after the complete +7 903 555-77-88 leaves the number as it was. The email is
  // trimmed at each change, so a space at either end never reaches the draft. For GroupsRinging
  // the groups of the draft replace those stored with the member, while a new employee is made up
  // from the chosen device and groups.
  return (
    <Page
      title={title}
      isInner={isInner}
      hidesBackButton
      leftNavBarItem={{ title: cancel, onPress: props.onCancel }}
      rightNavBarItem={{ title: ready, disabled: !member && !canCreate, onPress: props.onSubmit }}
      isBusy={isBusy}
    >
      <SettingsGroup>
        <CardField
          title={formTitle.name}
          placeholder={form.namePlaceholder}
          value={name}
          maxLength={64}
          autoComplete="off"
          onChangeText={(text) => onChange({ name: text })}
          rightIconComponent={<ContactIcon fill={EGeneralColors.primary} />}
          isWrong={Boolean(errors.name)}
        />
        <CardField
          title={formTitle.internalNumber}
          placeholder={enterNumber}
          value={insideNumber}
          keyboardType="numeric"
          onChangeText={(text) => onChange({ insideNumber: typeExtension(insideNumber, text) })}
          isWrong={Boolean(errors.insideNumber)}
        />
        {!isRobot && (
          <CardField
            title={formTitle.phone}
            placeholder={enterNumber}
            value={phone}
            keyboardType="phone-pad"
            autoComplete="off"
            onChangeText={(text) => onChange({ phone: typeMobile(phone, text) })}
            onBlur={() => onLeaveField('phone')}
            isWrong={Boolean(errors.phone)}
          />
        )}
      </SettingsGroup>
      {formerPhone && <CardNote text={form.ringsFormer(toNoBreaks(maskKnownNumber(formerPhone)))} />}
      {!member && (
        <SettingsGroup>
          <CardField
            title={formTitle.incoming}
            value={device?.title ?? form.noDevice}
            onPress={props.openDevices}
            isWrong={Boolean(errors.device)}
          />
        </SettingsGroup>
      )}
      <SettingsGroup>
        <CardField
          title={formTitle.role}
          value={role?.name ?? form.noRole}
          onPress={props.openRoles}
          disabled={isRobot}
          isWrong={Boolean(errors.role)}
        />
        {hasGroups && (
          <CardField
            title={formTitle.group}
            value={groups.length > 0 ? countGroups(groups.length) : form.noGroup}
            onPress={props.openGroups}
          />
        )}
      </SettingsGroup>
      {hasGroups && member && <GroupsEmptied member={member} chosen={groups} />}
      {hasGroups && (
        <GroupsRinging
          member={member ? { ...member, groups: [...groups] } : toCalledMember(device, [...groups])}
        />
      )}
      {role?.is_paid && !isSubscribed(paidRoles) && (
        <InfoBlock>
          <VeltoText style={infoStyles.infoText}>
            {`${upSale.isPaid}:`}
            <PaidByPeriod service={paidRoles} isBreak />
          </VeltoText>
        </InfoBlock>
      )}
      {!isRobot && (
        <SettingsGroup title={editEmployee.extendInfo}>
          <CardField
            title={emailTitle}
            placeholder={form.emailPlaceholder}
            value={email}
            keyboardType="email-address"
            autoComplete="off"
            onChangeText={(text) => onChange({ email: text.trim() })}
            onBlur={() => onLeaveField('email')}
            isWrong={Boolean(errors.email)}
          />
          <CardField
            title={positionTitle}
            placeholder={form.positionPlaceholder}
            value={position}
            onChangeText={(text) => onChange({ position: text })}
            isWrong={Boolean(errors.position)}
          />
          <CardField
            title={departmentTitle}
            placeholder={form.departmentPlaceholder}
            value={department}
            onChangeText={(text) => onChange({ department: text })}
            isWrong={Boolean(errors.department)}
          />
        </SettingsGroup>
      )}
      {!member && (
        <VeltoText accessibilityRole="button" onPress={props.openContacts} style={styles.contacts}>
          {contactList}
        </VeltoText>
      )}
      {member && !isRobot && <EmployeeDeleteBlock member={member} role={role} onDelete={props.onDelete} />}
      {extraEmployee && <ExtraEmployeeAlert {...extraEmployee} />}
    </Page>
  );
}

/**
 * The own keys follow the spread, so they win over the same keys in the shared link style.
 */
const styles = StyleSheet.create({
  contacts: { ...textStyles.link, alignSelf: 'center', paddingVertical: 12, textAlign: 'center' },
});
