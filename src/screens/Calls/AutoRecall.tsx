/*
 * Offers the call back option for one group and one outgoing number. The route's parameters and
 * the store yield a default for both, and the user may replace either on another screen. Only the
 * keys of those choices are kept as state; on each render they are looked up in the current lists,
 * with the defaults as fallback. The result goes both to `AutoRecallView` and to the hook that
 * makes the connection.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { useConnectGroupOption } from '@/blocks/UpSale';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName, Loader } from '@/server/loaders';
import type { OutgoingNumber } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventProp } from '@/services/analytics/events';
import { useOtherExchange } from '@/store/hooks/useOtherExchange';
import { getEmployees, getGroupsList, getOutgoingNumbers } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { IServices } from '@/texts/enums/services';
import { getPhoneNumberFormatted } from '@/texts/format';
import { AutoRecallView } from './AutoRecallView';

/**
 * Created once for the module, so each mount of the screen uses the same loader.
 */
const loader = new Loader(ILoaderName.EditGroup);

/** The number that the missed call came in on, else the first. */
const findNumber = (state: RootState, internalNumber: string): OutgoingNumber | undefined => {
  // Both sides are formatted before they are compared, so different spellings of a number can
  // still match. Without a list, or with an empty one, the result is undefined.
  const numbers = getOutgoingNumbers(state);
  const wanted = getPhoneNumberFormatted(internalNumber);
  return numbers?.find(({ number }) => getPhoneNumberFormatted(number) === wanted) ?? numbers?.[0];
};

/** The group that missed the call, else one of the employee who did, else the first. */
const findGroup = (
  state: RootState,
  internalNumber: string,
  number?: OutgoingNumber,
  missedBy?: string | null,
) => {
  const groups = getGroupsList(state);
  // The first test keeps a group with an empty extension from matching an empty `internalNumber`.
  const called = groups?.find(({ extension }) => extension && extension === internalNumber);
  if (called) return called;
  // Names can repeat, so the employee must also have the `abonent_id` of the number. Turning both
  // into strings lets 12 equal "12".
  const employee = getEmployees(state)?.find(
    ({ name, subst_ani_abonent_id }) =>
      name === missedBy && String(subst_ani_abonent_id) === String(number?.abonent_id),
  );
  const own = employee?.groups?.map(({ id }) => id);
  // With no employee or no groups of his, `own` is undefined, nothing matches and the first group
  // is taken.
  return groups?.find(({ id }) => own?.includes(id)) ?? groups?.[0];
};

/** Connects the automatic call back of missed calls for one group. */
export function AutoRecall({ navigation, route }: ScreenProps<'AutoRecall'>) {
  const { internalNumber, callInfo } = route.params;
  const outgoingNumber = useSelector((state: RootState) => findNumber(state, internalNumber));
  // The number has to be found first, because `findGroup` uses its `abonent_id` to pick the right
  // employee. `callInfo` is compared with the employees' names.
  const defaultGroup = useSelector((state: RootState) =>
    findGroup(state, internalNumber, outgoingNumber, callInfo),
  );
  const groups = useSelector(getGroupsList);
  const numbers = useSelector(getOutgoingNumbers);
  // The initial value counts only on the first render. If the lists are not there yet, both
  // choices stay undefined, and the lookups below fall back to the defaults, which the selectors
  // work out again when the store changes.
  const [chosenNumber, setChosenNumber] = useState(outgoingNumber?.number);
  const [chosenGroup, setChosenGroup] = useState(defaultGroup?.id);
  // Either list may come later than the screen.
  const number = numbers?.find((one) => one.number === chosenNumber) ?? outgoingNumber;
  const group = groups?.find(({ id }) => id === chosenGroup) ?? defaultGroup;

  useOtherExchange(() => navigation.goBack());

  // The group and the number are the resolved ones, the same that the view shows. A null
  // `abonent_id` is passed on as undefined.
  const { connect, isConnecting, isAllowed, along } = useConnectGroupOption({
    code: IServices.GROUP_AUTO_CALLBACK,
    group,
    changes: { auto_dial: true, auto_dial_abonent_id: number?.abonent_id ?? undefined },
    loader,
    navigation,
    // Reports failures as well as successes, told apart by the flag.
    onEnd: (isConnected) =>
      AnalyticsService.reportEvent(TEvent.Upsale_Autocallback_Success, { [TEventProp.success]: isConnected }),
  });

  const subscribe = () => {
    // Without both there is nothing to connect, so the press is not reported either. The first
    // event marks the attempt; the outcome is reported separately by `onEnd`.
    if (!group || !number) return;
    AnalyticsService.reportEvent(TEvent.Upsale_Autocallback_On);
    connect();
  };

  const chooseGroup = () =>
    navigation.navigate(
      'GroupChange',
      {
        title: texts.group.groupChoice,
        // Takes two steps: the call with the chosen group returns a function, and only running
        // that one stores the id.
        getGroup: (chosen) => () => setChosenGroup(chosen.id),
        activeGroupIds: group ? [group.id] : [],
        rootScreen: 'AutoRecall',
        isNotMultiSelect: true,
      },
      'AutoRecall',
    );

  const chooseNumber = () =>
    navigation.navigate('RecallNumber', {
      screenName: texts.group.recallNumberEdit,
      selectedRecallNumber: number,
      // Keeps the number exactly as the list spells it, because the lookup above compares without
      // formatting.
      onSubmit: (chosen) => setChosenNumber(chosen.number),
    });

  return (
    <AutoRecallView
      group={group?.name}
      number={number?.number_title}
      along={along}
      isAllowed={isAllowed}
      isConnecting={isConnecting}
      onChooseGroup={chooseGroup}
      onChooseNumber={chooseNumber}
      onConnect={subscribe}
    />
  );
}
