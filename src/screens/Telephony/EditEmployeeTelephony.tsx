/*
 * Keeps a draft of an employee's telephony apart from the member in the route, and saves it as one
 * update. The numbers, the way of calling and the outgoing line are changed on other screens,
 * which write back through the callbacks given to them. At each render the draft is put together
 * as edited, which the view shows, the question before saving examines and the update sends. The
 * untouched member remains the measure for what has changed or been deleted. The page goes back
 * when the update is done; a failure shows a toast and keeps the draft.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { askBeforeLoss, Page, ToastService, useLeaving } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName, Loader, updateEmployeeLoader } from '@/server/loaders';
import {
  findMainNumber,
  isRobotRole,
  type Member,
  type MemberNumber,
  noRecallNumberAbonentId,
  type OutgoingNumber,
} from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { aniNumbersAC, employeesAC } from '@/store/actionCreatorIndex';
import { useLoadDataByAction } from '@/store/hooks/useLoadDataByAction';
import { useSend } from '@/store/hooks/useSend';
import { isSame } from '@/store/requests/layOver';
import { getAniNumbers, getProductId, noRecallNumberItem } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { deviceList, type EmployeeDevice } from '@/texts/enums/dialOptions';
import type { FieldError } from '@/texts/format';
import { EditEmployeeTelephonyView } from './EditEmployeeTelephonyView';
import { isSilent, putBack } from './numberEdits';

const { lineChange, employeeCard, memberNumbers } = texts.employees;
const NO_ACTIVE_NUMBER = 5212;
const TOAST_MS = 3000;
const linesLoader = new Loader(ILoaderName.AniNumbers);

/**
 * Only the first entry of a list of errors is looked at. Number accepts the code as text too:
 * '5212' and 5212 both match, while an error of another shape gets the general message.
 */
const isWithoutNumber = (error: unknown) =>
  Array.isArray(error) && Number((error[0] as FieldError | undefined)?.errorCode) === NO_ACTIVE_NUMBER;

/**
 * The item that stands for no line is sent as null; for a real line, an id of '99' becomes 99.
 */
const toLineId = ({ abonent_id }: OutgoingNumber) =>
  abonent_id === noRecallNumberAbonentId ? null : Number(abonent_id);

/** Where an employee's calls arrive, and which number those that he makes show. */
export function EditEmployeeTelephony({ navigation, route }: ScreenProps<'EditEmployeeTelephony'>) {
  const { member } = route.params;
  const productId = useSelector(getProductId) ?? '';
  const lines = useSelector(getAniNumbers);
  const [numbers, setNumbers] = useState<MemberNumber[]>(member.numbers ?? []);
  // Stays undefined when no entry of the list has the member's algorithm; edited then keeps the
  // stored one.
  const [device, setDevice] = useState<EmployeeDevice | undefined>(() =>
    deviceList.find(({ type }) => type === member.dial_algorithm),
  );
  const [chosenLine, setChosenLine] = useState<OutgoingNumber>();

  // Somebody may have connected it since the exchange was opened.
  const [areLinesRead, setAreLinesRead] = useState(false);
  useLoadDataByAction({
    dispatchFn: () => aniNumbersAC.loadAniNumbersStart(productId),
    loader: linesLoader,
    loadOnStart: true,
    saveDataOnUnmount: true,
    // A finished load is noted apart from the list, since an empty list alone doesn't tell whether
    // it has been read.
    onSuccessLoad: () => setAreLinesRead(true),
  });
  const lineId = member.subst_ani_abonent_id;
  // Compared as strings, so that 99 and '99' are the same line. Without a stored id nothing is
  // found.
  const storedLine = lines
    .flatMap(({ data }) => data)
    .find(({ abonent_id }) => lineId && String(abonent_id) === String(lineId));
  // With a stored id that isn't among the lines yet, line stays undefined until the load ends:
  // saying at once that there is no line could be untrue.
  const hasNoLine = !lineId || areLinesRead;
  const line = chosenLine ?? storedLine ?? (hasNoLine ? noRecallNumberItem : undefined);

  // Only a line chosen here is converted; the stored id is taken over in the form it came in, so
  // an untouched draft has the same values as the member.
  const edited: Member = {
    ...member,
    numbers,
    dial_algorithm: device?.type ?? member.dial_algorithm,
    subst_ani_abonent_id: chosenLine ? toLineId(chosenLine) : lineId,
  };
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
    send(employeesAC.updateEmployee({ member: edited, oldMember: member, loader: updateEmployeeLoader }));
  };
  const submit = () => {
    // The question is only for an edit that silences the employee. If he was silent already when
    // the screen opened, saving asks nothing.
    if (!isSilent(edited) || isSilent(member)) return save();
    // The flag tells the two causes apart: true when the main number is gone from the draft, false
    // when it is there but switched off.
    const text = memberNumbers.mainIsOff(!findMainNumber(edited));
    askBeforeLoss({ text, action: texts.global.save, onConfirm: save });
  };
  const leave = useLeaving({
    hasChanged: !isSame(edited, member),
    isSaving: isSending,
    onLeave: navigation.goBack,
  });

  return (
    <Page
      title={employeeCard.phone}
      rightNavBarItem={{ title: texts.global.ready, onPress: submit }}
      backButtonAction={leave}
      isBusy={isSending}
    >
      {!isRobotRole(member.role_id) && (
        <EditEmployeeTelephonyView
          member={edited}
          deleted={(member.numbers ?? []).filter((stored) => !numbers.some(({ id }) => id === stored.id))}
          device={device}
          line={line}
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
            navigation.navigate('AddNumber', {
              member: edited,
              // The outer function ignores its argument; the inner one gets the whole new list,
              // not just the added number. putBack compares it with the numbers as first opened,
              // so one that was deleted and entered again regains its id.
              changeMemberProperties: () => (list) => setNumbers(putBack(list, member.numbers ?? [])),
            })
          }
        />
      )}
    </Page>
  );
}
