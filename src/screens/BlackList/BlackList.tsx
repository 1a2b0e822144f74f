import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useConnectOption } from '@/blocks/UpSale';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName, Loader, productInfoLoader } from '@/server/loaders';
import { type BlackListNumber, IBlackListNumberType } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { ErrorHandler } from '@/services/ErrorHandler';
import { accountAC, IVRAC, productAC } from '@/store/actionCreatorIndex';
import { useLoadDataByAction } from '@/store/hooks/useLoadDataByAction';
import { useSend } from '@/store/hooks/useSend';
import {
  getBlackListInfo,
  getCurrentProductInfo,
  getHasService,
  getProductId,
  selectRequestState,
} from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { IAddNumberToBlackListAction } from '@/texts/enums/screenModes';
import { IServices } from '@/texts/enums/services';
import { BlackListOffer } from './BlackListOffer';
import { BlackListView } from './BlackListView';
import { onPressDeleteBlackListItem } from './onPressDeleteBlackListItem';
import { useUnknownNumbers } from './useUnknownNumbers';

const listLoader = new Loader(ILoaderName.LoadBlackList);
const removalLoader = new Loader(ILoaderName.RemoveNumberFromBlackList);
const enablingLoader = new Loader(ILoaderName.EnableBlackWhiteList);

const tellFailure = () => ErrorHandler.alert();

interface OfProduct {
  productId: string;
  navigation: ScreenProps<'BlackList'>['navigation'];
}

/** The numbers whose calls the exchange ends, or the offer of the option that does it. */
export function BlackList({ navigation }: ScreenProps<'BlackList'>) {
  const productId = useSelector(getProductId) ?? '';
  return <ProductBlackList key={productId} productId={productId} navigation={navigation} />;
}

function ProductBlackList({ productId, navigation }: OfProduct) {
  const dispatch = useDispatch();
  const list = useSelector(getBlackListInfo);
  const hasInfo = Boolean(useSelector(getCurrentProductInfo));
  const infoState = useSelector(selectRequestState(productInfoLoader.key));
  const isSubscribed = useSelector((state: RootState) => getHasService(state, IServices.BW_LIST));
  /** Here and just now: the exchange's information tells so a little later. */
  const [isConnected, setIsConnected] = useState(false);
  const unknownNumbers = useUnknownNumbers(productId, list?.allow_unknown_number ?? false, tellFailure);

  const { loadData, requestState } = useLoadDataByAction({
    dispatchFn: () => IVRAC.loadBlackListStart({ productId, loader: listLoader }),
    loader: listLoader,
    loadOnStart: true,
    saveDataOnUnmount: true,
    onSuccessLoad: () => unknownNumbers.follow(list?.allow_unknown_number ?? false),
    onFailureLoad: tellFailure,
  });
  const { send: remove, isSending: isRemoving } = useSend({ loader: removalLoader, onFailed: tellFailure });
  const { connect, isConnecting } = useConnectOption({
    loader: enablingLoader,
    code: IServices.BW_LIST,
    onEnd: setIsConnected,
  });

  const isNeedShowUpSale = !isSubscribed && !isConnected;
  if (!hasInfo || isNeedShowUpSale) {
    return (
      <BlackListOffer
        isKnown={hasInfo}
        state={infoState}
        isConnecting={isConnecting}
        onRetry={() => dispatch(productAC.startLoadProductInfo({ productId, loader: productInfoLoader }))}
        onConnect={() => connect(accountAC.enableBlackWhiteListStart(enablingLoader))}
      />
    );
  }

  const add = (blackListNumberType: IBlackListNumberType, event: TEvent) => {
    AnalyticsService.reportEvent(event);
    navigation.navigate('AddNumberToBlackList', {
      blackListNumberType,
      action: IAddNumberToBlackListAction.create,
    });
  };
  const edit = ({ number_type, number, comment, number_id }: BlackListNumber) =>
    navigation.navigate('AddNumberToBlackList', {
      blackListNumberType: number_type,
      action: IAddNumberToBlackListAction.update,
      number,
      comment,
      numberId: number_id,
    });
  const askToRemove = ({ number_type, number, number_id }: BlackListNumber) =>
    onPressDeleteBlackListItem({
      isPhoneForm: number_type === IBlackListNumberType.tel,
      number: number ?? '',
      onDelete: () => {
        AnalyticsService.reportEvent(TEvent.Blacklist_Delete);
        remove(
          IVRAC.removeNumberFromBlackListStart({
            productId,
            numberId: number_id,
            loader: removalLoader,
            type: number_type,
          }),
        );
      },
    })();

  return (
    <BlackListView
      numbers={list?.list_numbers}
      state={requestState}
      isAllowed={unknownNumbers.isAllowed}
      isRemoving={isRemoving}
      onAllow={unknownNumbers.allow}
      onAddPhone={() => add(IBlackListNumberType.tel, TEvent.Blacklist_AddPhone)}
      onAddSip={() => add(IBlackListNumberType.sip, TEvent.Blacklist_AddSIP)}
      onEdit={edit}
      onRemove={askToRemove}
      onReload={loadData}
    />
  );
}
