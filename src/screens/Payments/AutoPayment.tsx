import { useEffect, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { Loadable, Page } from '@/components';
import { useHandler } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { paymentsAC } from '@/store/actionCreatorIndex';
import { getCardInfo, getCardInfoRequestState } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { AutoPaymentForm } from './AutoPaymentForm';

/** The automatic payment alone, without its card. */
export function AutoPayment({ navigation }: ScreenProps<'AutoPayment'>) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const card = useSelector(getCardInfo);
  const state = useSelector(getCardInfoRequestState);
  const [chosen, setChosen] = useState<boolean>();

  const load = useHandler(() => {
    dispatch(paymentsAC.loadAutoPaymentCardInfoStart());
  });
  useEffect(() => {
    if (!getCardInfo(getState())) load();
  }, [getState, load]);

  return (
    <Page title={texts.payments.auto} onRefresh={load}>
      <Loadable state={state} data={card} onRetry={load} emptyText={texts.payments.cardNotPaired}>
        {(bound) => (
          <AutoPaymentForm
            navigation={navigation}
            card={bound}
            isActive={chosen ?? Boolean(bound.active)}
            onChangeActive={setChosen}
          />
        )}
      </Loadable>
    </Page>
  );
}
