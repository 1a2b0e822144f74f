/*
 * Renders the end of the form: a note on the fee while the chosen role is paid and the roles
 * option is not subscribed, and a delete button for users with the permission. A press on the
 * button works out from the groups and employees in the store what would be lost, then asks.
 * Nothing is deleted here: a confirmed question calls onDelete, and the parent does the rest.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { InfoBlock, infoStyles, PaidByPeriod } from '@/blocks/UpSale';
import { askBeforeLoss, EAlert, IButtonType, VeltoAlertManager, VeltoButton } from '@/components';
import { EGeneralColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import {
  EAutoAttendantAction,
  type Group,
  isRobotRole,
  type Member,
  type Role,
} from '@/server/operations/models';
import { PERMISSION } from '@/services/PermissionService';
import { usePermission } from '@/services/usePermission';
import { usePaidOption } from '@/store/hooks/usePaidOption';
import { isSubscribed } from '@/store/product/options';
import { findEmptied, findForwarding, getEmployees, getGroupsList } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IServices } from '@/texts/enums/services';
import { DeleteRobotContent } from './DeleteRobotContent';

const { removeConfirm, deleteEmployeeText, nobodyLeft, upSale } = texts.employees;
const { forwardsHere } = texts.autoAttendant;

/** What he would take along: groups in which nobody is left, and where secretaries forward calls to. */
function findLosses({ id }: Member, groups: readonly Group[], employees: readonly Member[]): string[] {
  // Each kind of loss gives at most one line, however many names it holds. Two emptied groups and
  // one forwarding secretary make two lines; no loss at all gives an empty list.
  const emptied = findEmptied(groups, id).map((group) => group.name);
  const forwarding = findForwarding(employees, EAutoAttendantAction.REDIRECT_MEMBER, id);
  return [
    ...(emptied.length > 0 ? [nobodyLeft(emptied)] : []),
    ...(forwarding.length > 0 ? [forwardsHere(forwarding.map((employee) => employee.name))] : []),
  ];
}

/**
 * Goes by the role stored with the member, not by the one chosen in the form. For a robot it shows
 * a notice whose only button carries no handler, so onDelete is not called on that path.
 */
function askToDelete({ name, role_id }: Member, losses: readonly string[], onDelete: () => void) {
  if (isRobotRole(role_id)) {
    VeltoAlertManager.addAlert({
      id: EAlert.prompt,
      os: 'android',
      isFullScreen: true,
      showCloseIcon: true,
      content: <DeleteRobotContent />,
      buttons: [{ title: texts.global.continue }],
    });
    // Without this return a robot would get the question as well, and confirming it would call
    // onDelete.
    return;
  }
  // With two losses the question has three lines, with none only the first.
  const text = [deleteEmployeeText(name), ...losses].join('\n');
  askBeforeLoss({ title: removeConfirm, text, onConfirm: onDelete });
}

interface EmployeeDeleteBlockProps {
  member: Member;
  /** As it is chosen by now. */
  role?: Role;
  /**
   * Called after the user has confirmed, so the receiver need not ask again.
   */
  onDelete: () => void;
}

/** Ends the form of an employee who exists: what saving will connect, and his deletion. */
export function EmployeeDeleteBlock({ member, role, onDelete }: EmployeeDeleteBlockProps) {
  const canDelete = usePermission(PERMISSION.CREATE_MEMBERS, undefined, false);
  const roles = usePaidOption(IServices.ROLES_EXTEND);
  // Both lists are read on every render but searched only at the press, so the question tells of
  // the store as last rendered and not of group choices still unsaved in the form.
  const groups = useSelector(getGroupsList);
  const employees = useSelector(getEmployees);
  return (
    <>
      {role?.is_paid && !isSubscribed(roles) && (
        <InfoBlock>
          <VeltoText style={[infoStyles.infoText, infoStyles.infoRowBottomMargin]}>
            {texts.group.upsale.saveUpSaleText}
          </VeltoText>
          <View style={[infoStyles.infoListRow, infoStyles.infoRowBottomMargin]}>
            <View style={infoStyles.infoListMarker} />
            <VeltoText style={infoStyles.infoText}>
              {`${upSale.additionalRoles}:`}
              <PaidByPeriod service={roles} />
            </VeltoText>
          </View>
          <VeltoText style={infoStyles.infoText}>{upSale.upSaleConnectionTerms(true)}</VeltoText>
        </InfoBlock>
      )}
      {canDelete && (
        <VeltoButton
          type={IButtonType.link}
          title={removeConfirm}
          textStyle={styles.title}
          onPress={() => askToDelete(member, findLosses(member, groups, employees), onDelete)}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ title: { color: EGeneralColors.error } });
