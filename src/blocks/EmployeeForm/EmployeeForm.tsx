import { useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { openContacts } from '@/blocks/PhoneContacts';
import { upSaleScreen as UpSaleScreen } from '@/blocks/UpSale';
import { Loadable, Page, ToastService } from '@/components';
import { useAndroidBackButton, useChange, useHandler } from '@/components/hooks';
import { NavigationService } from '@/navigation/NavigationService';
import type { ParamsOf } from '@/navigation/routeParams';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import type { DeviceContact } from '@/platform/device/contacts.types';
import { ILoaderName, isRequestStateError, productInfoLoader, RequestState } from '@/server/loaders';
import type { Group, MemberGroup, Role } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventProp } from '@/services/analytics/events';
import { aniNumbersAC, employeesAC, productAC } from '@/store/actionCreatorIndex';
import { useAccountReading } from '@/store/hooks/useAccountReading';
import { usePaidOption } from '@/store/hooks/usePaidOption';
import { isSubscribed } from '@/store/product/options';
import {
  findRole,
  getAniNumbers,
  getCurrentProductInfo,
  getEmployeesCount,
  getNotEmptyGroups,
  getProductId,
  getProductRoles,
  needsPlanForMore,
  selectRequestState,
} from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { EmptyGroupType } from '@/texts/enums/screenModes';
import { IServices } from '@/texts/enums/services';
import { getPhoneNumberFormatted } from '@/texts/format';
import { EmployeeFormView } from './EmployeeFormView';
import { explainFailure } from './explainFailure';
import {
  type EmployeeFields,
  type FieldErrors,
  type FieldName,
  getEmailError,
  getErrorTexts,
  getPhoneError,
  toFields,
  validate,
} from './fields';
import { useEmployeeSaving } from './useEmployeeSaving';

const { form } = texts.employees;
/** What is wrong with a form takes a while to read. */
const LONG_TOAST_MS = 5000;

interface EmployeeFormProps {
  navigation: ScreenNavigation;
  params?: ParamsOf<'AddEmployee'>;
  /** Stands in a tab of another page. */
  isInner?: boolean;
}

/** Creates an employee, or changes the one that it was opened with. */
export function EmployeeForm({ navigation, params = {}, isInner = false }: EmployeeFormProps) {
  const { group, onSuccess, goBackToInitialConfigurationStep: step } = params;
  const member = params.isCreate ? undefined : params.member;
  const dispatch = useDispatch();
  const productId = useSelector(getProductId) ?? '';
  const productInfo = useSelector(getCurrentProductInfo);
  const account = useAccountReading();
  const infoState = useSelector(selectRequestState(productInfoLoader.key));
  const groupsState = useSelector(selectRequestState(ILoaderName.GroupList));
  const employeeCount = useSelector(getEmployeesCount) ?? 0;
  const hasGroups = isSubscribed(usePaidOption(IServices.ALLOW_GROUPS));
  const { quantity_free } = usePaidOption(IServices.PROFILE);
  const needsPlan = useSelector((state: RootState) => needsPlanForMore(state, employeeCount));
  const storedGroups = useSelector(getNotEmptyGroups);
  const roles = useSelector(getProductRoles);
  const hasLines = useSelector(getAniNumbers).length > 0;

  const [typed, setTyped] = useState(() => toFields(member, group));
  const [errors, setErrors] = useState<FieldErrors>({});
  const [isExtraAlertShown, setIsExtraAlertShown] = useState(false);
  // The roles may come after the form has opened.
  const fields: EmployeeFields = { ...typed, role: typed.role ?? findRole(roles, member?.role_id) };

  const loadLists = useHandler(() => {
    if (!productId) return;
    if (!hasLines) dispatch(aniNumbersAC.loadAniNumbersStart(productId));
    if (roles.length === 0) dispatch(productAC.getProductRoles(productId));
  });
  useEffect(loadLists, [loadLists]);

  const change = useHandler((changes: Partial<EmployeeFields>) => {
    const cleared = Object.keys(changes).map((name) => [name, undefined]);
    setErrors((current) => ({ ...current, ...Object.fromEntries(cleared) }));
    setTyped((current) => ({ ...current, ...changes }));
  });
  const mark = (name: FieldName, error?: string) => setErrors((current) => ({ ...current, [name]: error }));
  const toggleGroup = useHandler((toggled: MemberGroup) =>
    setTyped((current) => {
      const rest = current.groups.filter(({ id }) => id !== toggled.id);
      return { ...current, groups: rest.length < current.groups.length ? rest : [...rest, toggled] };
    }),
  );

  const leave = () => {
    navigation.goBack();
    if (step) NavigationService.navigate(IScreensNames.InitialConfiguration, { step });
  };
  // In a tab the page around answers the button.
  useAndroidBackButton(leave, !isInner);

  const saving = useEmployeeSaving({
    member,
    onCreated: () => {
      onSuccess?.();
      leave();
    },
    onUpdated: () => navigation.goBack(),
    onDeleted: () => navigation.popToTop(),
    onRefused: (error) => {
      const { text, errors: refused } = explainFailure(error);
      setErrors((current) => ({ ...current, ...refused }));
      ToastService.getInstance().showError(text, LONG_TOAST_MS);
    },
  });

  const onSubmitPress = () => {
    const found = validate(fields, errors, !member);
    setErrors(found);
    const wrong = getErrorTexts(found);
    if (wrong.length > 0) {
      ToastService.getInstance().showError(form.invalid(wrong.join(', ')), LONG_TOAST_MS);
      return;
    }
    if (member) return saving.update(fields);
    const isPaid = typeof quantity_free === 'number' && employeeCount >= quantity_free;
    if (hasGroups && isPaid) setIsExtraAlertShown(true);
    else saving.create(fields);
  };
  const addPaid = () => {
    AnalyticsService.reportEvent(TEvent.Employee_Upsale_Employee);
    saving.create(fields);
  };

  const chooseRole = (role: Role) => {
    AnalyticsService.reportEvent(TEvent.Employee_Add_Type, { [TEventProp.type]: role.name });
    change({ role });
  };
  const openGroupPicker = () =>
    navigation.navigate('GroupChange', {
      getGroup: (chosen: Group) => () => toggleGroup(chosen),
      activeGroupIds: fields.groups.map(({ id }) => id),
    });

  const [isWaitingForGroups, setIsWaitingForGroups] = useState(false);
  const openGroups = () => {
    dispatch(employeesAC.getGroups({ productId }));
    // The picker shows what else comes.
    if (storedGroups.length > 0) openGroupPicker();
    else setIsWaitingForGroups(true);
  };
  const isCreatingGroup = useRef(false);
  useChange(groupsState, (previous) => {
    if (!isWaitingForGroups || previous !== RequestState.in_progress) return;
    setIsWaitingForGroups(false);
    if (groupsState === RequestState.error) {
      ToastService.getInstance().showError();
    } else if (storedGroups.length > 0) openGroupPicker();
    else {
      isCreatingGroup.current = true;
      navigation.navigate('EmptyGroup', {
        title: texts.group.addGroup,
        emptyGroupType: EmptyGroupType.employee,
      });
    }
  });
  const takeNewGroup = useHandler(() => {
    if (!isCreatingGroup.current) return;
    isCreatingGroup.current = false;
    if (storedGroups[0]) toggleGroup(storedGroups[0]);
  });
  useEffect(() => navigation.addListener('focus', takeNewGroup), [navigation, takeNewGroup]);

  const takeContact = ({ givenName, familyName, phoneNumbers }: DeviceContact) =>
    change({
      name: [givenName, familyName].filter(Boolean).join(' '),
      phone: getPhoneNumberFormatted(phoneNumbers[0]?.number),
    });

  const title = member ? form.edit : form.create;

  const neededState = productId ? infoState : account.state;
  if (!productInfo || (!member && !saving.isSaving && needsPlan)) {
    return (
      <Page isInner={isInner} header={isInner ? null : undefined} title={title} backButtonAction={leave}>
        <Loadable
          data={productInfo}
          state={isRequestStateError(neededState) ? neededState : RequestState.in_progress}
          onRetry={() => {
            if (productId) dispatch(productAC.startLoadProductInfo({ productId, loader: productInfoLoader }));
            else account.readAgain();
          }}
        >
          <UpSaleScreen
            notContained
            title={texts.group.upsale.needBaseATC.title}
            message={texts.employees.upSale.needBaseATC}
            reportEvent={TEvent.Employee_Upsale_Version}
            onPress={() => navigation.navigate('AvailablePlanList')}
          />
        </Loadable>
      </Page>
    );
  }
  return (
    <EmployeeFormView
      title={title}
      isInner={isInner}
      member={member}
      fields={fields}
      errors={errors}
      hasGroups={hasGroups}
      isBusy={saving.isSaving || isWaitingForGroups}
      onChange={change}
      onLeavePhone={() => mark('phone', getPhoneError(fields.phone))}
      onLeaveEmail={() => mark('email', getEmailError(fields.email))}
      openDevices={() =>
        navigation.navigate('CreateEmployeeMobileChange', {
          activeDevice: fields.device,
          setDevice: (device) => change({ device }),
        })
      }
      openRoles={() =>
        navigation.navigate('RoleChange', { activeRoleId: fields.role?.id, getRole: chooseRole })
      }
      openGroups={openGroups}
      openContacts={() => openContacts(navigation, takeContact)}
      onCancel={leave}
      onSubmit={onSubmitPress}
      onDelete={saving.remove}
      extraEmployee={
        isExtraAlertShown ? { onAdd: addPaid, onClose: () => setIsExtraAlertShown(false) } : undefined
      }
    />
  );
}
