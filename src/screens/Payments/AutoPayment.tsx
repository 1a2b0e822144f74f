/*
 * Reads the bound card on opening and on refresh, and lets AutoPaymentForm edit its automatic
 * payment. The switch and the sums are held here rather than in the form, because the question
 * asked on leaving depends on both.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { Loadable, Page, useLeaving } from '@/components';
import { useHandler } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { paymentsAC } from '@/store/actionCreatorIndex';
import { getCardInfo, getCardInfoRequestState } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { AutoPaymentForm } from './AutoPaymentForm';
import { useAutoPaymentSums } from './useAutoPaymentSums';

/** The automatic payment alone, without its card. */
export function AutoPayment({ navigation }: ScreenProps<'AutoPayment'>) {
  const dispatch = useDispatch();
  const card = useSelector(getCardInfo);
  const state = useSelector(getCardInfoRequestState);
  // Undefined until the user touches the switch, and so long the card's own setting shows, even if
  // it arrives late. A chosen false is kept, since ?? passes over only null and undefined.
  const [chosen, setChosen] = useState<boolean>();
  const isActive = chosen ?? Boolean(card?.active);
  const sums = useAutoPaymentSums(card);
  // With the switch off the form hides the sums and its save button, so there is nothing to lose
  // and leaving asks no question.
  const leave = useLeaving({
    hasChanged: isActive && sums.isUnsaved,
    question: texts.payments.autoPayment.leaveConfirm,
    onLeave: navigation.goBack,
  });

  const load = useHandler(() => {
    dispatch(paymentsAC.loadAutoPaymentCardInfoStart());
  });
  useEffect(load, [load]);

  return (
    <Page title={texts.payments.auto} backButtonAction={leave} onRefresh={load}>
      <Loadable state={state} data={card} onRetry={load} emptyText={texts.payments.cardNotPaired}>
        {(bound) => (
          <AutoPaymentForm
            navigation={navigation}
            card={bound}
            sums={sums}
            isActive={isActive}
            onChangeActive={setChosen}
          />
        )}
      </Loadable>
    </Page>
  );
}
