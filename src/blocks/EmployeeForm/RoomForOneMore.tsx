/*
 * Stands between the user and the employee form, and renders its children only when product
 * information is there and no larger plan is needed. Until then it shows a page of its own, where
 * Loadable gets the product information, a loading or error state and a way to retry. Once the
 * information has come and the plan turns out to be full, the same page offers the plans instead.
 */
import type { ReactNode } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { UpSaleScreen } from '@/blocks/UpSale';
import { Loadable, Page } from '@/components';
import { isRequestStateError, productInfoLoader, RequestState } from '@/server/loaders';
import { TEvent } from '@/services/analytics/events';
import { productAC } from '@/store/actionCreatorIndex';
import { useAccountReading } from '@/store/hooks/useAccountReading';
import {
  getCurrentProductInfo,
  getEmployeesCount,
  getProductId,
  needsPlanForMore,
  selectRequestState,
} from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';

const getInfoState = selectRequestState(productInfoLoader.key);
/**
 * An unknown number of employees is taken as 0.
 */
const isPlanFull = (state: RootState) => needsPlanForMore(state, getEmployeesCount(state) ?? 0);

interface RoomForOneMoreProps {
  /** An employee who exists has his place already. */
  isNeeded: boolean;
  title: string;
  isInner: boolean;
  onLeave: () => void;
  openPlans: () => void;
  children: ReactNode;
}

/** Shows the form once the exchange is known, and if its plan has room for another employee. */
export function RoomForOneMore({
  isNeeded,
  title,
  isInner,
  onLeave,
  openPlans,
  children,
}: RoomForOneMoreProps) {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId) ?? '';
  const productInfo = useSelector(getCurrentProductInfo);
  const account = useAccountReading();
  const infoState = useSelector(getInfoState);
  const isFull = useSelector(isPlanFull);
  // With isNeeded false a full plan doesn't matter, but the product information is still waited
  // for.
  if (productInfo && !(isNeeded && isFull)) return children;

  // Without a product id there is nothing to ask product information for, so the account's reading
  // is what can fail. A retry below repeats the same one of the two.
  const neededState = productId ? infoState : account.state;
  return (
    <Page isInner={isInner} header={isInner ? null : undefined} title={title} backButtonAction={onLeave}>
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
          plan="basic"
          message={texts.employees.upSale.needBaseATC}
          reportEvent={TEvent.Employee_Upsale_Version}
          onPress={openPlans}
        />
      </Loadable>
    </Page>
  );
}
