import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { Page, ToastService } from '@/components';
import { useHandler } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { updateEmployeeLoader } from '@/server/loaders';
import {
  isRobotRole,
  type MemberNumber,
  noRecallNumberAbonentId,
  type OutgoingNumber,
} from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { aniNumbersAC, employeesAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import { getAniNumbers, getProductId, noRecallNumberItem } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { deviceList, type EmployeeDevice } from '@/texts/enums/dialOptions';
import type { FieldError } from '@/texts/format';
import { EditEmployeeTelephonyView } from './EditEmployeeTelephonyView';

const { lineChange, employeeCard, memberNumbers } = texts.employees;
const NO_ACTIVE_NUMBER = 5212;
const TOAST_MS = 3000;

const isWithoutNumber = (error: unknown) =>
  Array.isArray(error) && Number((error[0] as FieldError | undefined)?.errorCode) === NO_ACTIVE_NUMBER;

const toLineId = ({ abonent_id }: OutgoingNumber) =>
  abonent_id === noRecallNumberAbonentId ? null : Number(abonent_id);

/** Where an employee's calls arrive, and which number those that he makes show. */
export function EditEmployeeTelephony({ navigation, route }: ScreenProps<'EditEmployeeTelephony'>) {
  const { member } = route.params;
  const dispatch = useDispatch();
  const productId = useSelector(getProductId) ?? '';
  const lines = useSelector(getAniNumbers);
  const [numbers, setNumbers] = useState<MemberNumber[]>(member.numbers ?? []);
  const [device, setDevice] = useState<EmployeeDevice | undefined>(() =>
    deviceList.find(({ type }) => type === member.dial_algorithm),
  );
  const [chosenLine, setChosenLine] = useState<OutgoingNumber>();

  const lineId = member.subst_ani_abonent_id;
  const storedLine = lineId
    ? lines.flatMap(({ data }) => data).find(({ abonent_id }) => String(abonent_id) === String(lineId))
    : noRecallNumberItem;
  const line = chosenLine ?? storedLine;

  const loadLines = useHandler(() => {
    if (lines.length === 0 && productId) dispatch(aniNumbersAC.loadAniNumbersStart(productId));
  });
  useEffect(loadLines, [loadLines]);

  const { send, isSending } = useSend({
    loader: updateEmployeeLoader,
    onDone: () => navigation.goBack(),
    onFailed: (error) =>
      ToastService.getInstance().showError(
        isWithoutNumber(error) ? memberNumbers.noActive : memberNumbers.failed,
        TOAST_MS,
      ),
  });
  const save = () => {
    AnalyticsService.reportEvent(TEvent.Employee_Change);
    send(
      employeesAC.updateEmployee({
        member: {
          ...member,
          numbers,
          dial_algorithm: device?.type ?? member.dial_algorithm,
          subst_ani_abonent_id: chosenLine ? toLineId(chosenLine) : lineId,
        },
        oldMember: member,
        loader: updateEmployeeLoader,
      }),
    );
  };

  const edited = { ...member, numbers };
  return (
    <Page
      title={employeeCard.phone}
      rightNavBarItem={{ title: texts.global.ready, onPress: save }}
      isBusy={isSending}
    >
      {!isRobotRole(member.role_id) && (
        <EditEmployeeTelephonyView
          member={{ ...edited, dial_algorithm: device?.type }}
          device={device}
          line={line}
          numbers={numbers}
          openDevices={() =>
            navigation.navigate('EditEmployeeMobileChange', { activeDevice: device, setDevice })
          }
          openLines={() =>
            navigation.navigate('RecallNumber', {
              screenName: lineChange,
              isExistEmpty: true,
              selectedRecallNumber: line,
              onSubmit: setChosenLine,
            })
          }
          openNumber={(number) =>
            navigation.navigate('MeansReceivingCalls', {
              number,
              member: edited,
              onEditChanges: setNumbers,
            })
          }
          removeNumber={(removed) => setNumbers((current) => current.filter((each) => each !== removed))}
          addNumber={() =>
            navigation.navigate('AddNumber', { member: edited, changeMemberProperties: () => setNumbers })
          }
        />
      )}
    </Page>
  );
}
