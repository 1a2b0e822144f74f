/*
 * Loads the agreements when the screen opens, keeps track of which ones are ticked and sends their
 * acceptance. The list itself lives in the store and only the ticks are local. Once the acceptance
 * has gone through, registration is ended in the store and the dashboard opens.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { selfPurchaseGetAgreementsLoader, selfPurchaseSetAgreementsLoader } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { selfPurchaseAC } from '@/store/actionCreatorIndex';
import { useLoadDataByAction } from '@/store/hooks/useLoadDataByAction';
import { useSend } from '@/store/hooks/useSend';
import { getAgreements, getRegistrationAccountId, getRegistrationCustomerId } from '@/store/selectorIndex';
import { IScreensNames } from '@/texts/enumIndex';
import { ContractsView } from './ContractsView';

/** The agreements of the new customer. Once he accepts them, the exchange is his. */
export function Contracts({ navigation }: ScreenProps<'Contracts'>) {
  const dispatch = useDispatch();
  const accountId = useSelector(getRegistrationAccountId) ?? '';
  const customerId = useSelector(getRegistrationCustomerId) ?? '';
  const agreements = useSelector(getAgreements);
  const [accepted, setAccepted] = useState<readonly string[]>([]);

  const { loadData, requestState, isSuccess } = useLoadDataByAction({
    dispatchFn: () => selfPurchaseAC.selfPurchaseGetAgreements({ customerId, accountId }),
    loader: selfPurchaseGetAgreementsLoader,
    loadOnStart: true,
    // Ticks start afresh with each successful load, so none is carried over to a reloaded list.
    onSuccessLoad: () => setAccepted([]),
  });
  const { send, isSending } = useSend({
    loader: selfPurchaseSetAgreementsLoader,
    onDone: () => {
      dispatch(selfPurchaseAC.endRegistration());
      navigation.navigate(IScreensNames.Dashboard);
    },
  });

  // Sends the ids of the whole list, not of the ticks. The two agree because the view keeps its
  // button disabled until each agreement is ticked. The address and the date of acceptance are
  // taken from the first agreement.
  const start = () => {
    AnalyticsService.reportEvent(TEvent.SP_Start_Use);
    const [first] = agreements;
    send(
      selfPurchaseAC.selfPurchaseSetAgreements({
        accountId,
        acceptanceIp: first?.acceptanceIp ?? '',
        offerAccepted: first?.agreementBeginDate ?? '',
        agreementIds: agreements.map(({ agreementId }) => agreementId),
      }),
    );
  };

  // A list left in the store is held back unless the load has succeeded. Ticking makes a new
  // array: from a, pressing b gives a and b, and pressing a then leaves b.
  return (
    <ContractsView
      agreements={isSuccess ? agreements : undefined}
      state={requestState}
      accepted={accepted}
      isSending={isSending}
      onToggle={(id) =>
        setAccepted(accepted.includes(id) ? accepted.filter((other) => other !== id) : [...accepted, id])
      }
      onRetry={loadData}
      onStart={start}
    />
  );
}
