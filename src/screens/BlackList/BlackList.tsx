/*
 * Shows the black list of the chosen product, or the offer to connect the option when it is
 * missing. The list is read on opening and on request; the switch for unknown numbers, the removal
 * of entries and the connecting of the option each have a hook of their own, and the results meet
 * in `BlackListView`. Adding and editing happen on another screen, which gets what it needs as
 * navigation parameters.
 */
import { useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useConnectOption } from '@/blocks/UpSale';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName, Loader, productInfoLoader } from '@/server/loaders';
import {
  type BlackListNumber,
  IBlackListNumberType,
  IBlackWhiteListActive,
} from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { ErrorHandler } from '@/services/ErrorHandler';
import { accountAC, IVRAC, productAC } from '@/store/actionCreatorIndex';
import { useLoadDataByAction } from '@/store/hooks/useLoadDataByAction';
import {
  getBlackListInfo,
  getBlackWhiteListActive,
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
import { listLoader, useEntryRemoval } from './useEntryRemoval';
import { useUnknownNumbers } from './useUnknownNumbers';

const enablingLoader = new Loader(ILoaderName.EnableBlackWhiteList);

/**
 * Shared by the switch and by the reading of the list, so both fail with the same general alert.
 */
const tellFailure = () => ErrorHandler.alert();

interface OfProduct {
  productId: string;
  navigation: ScreenProps<'BlackList'>['navigation'];
}

/** The numbers whose calls the exchange ends, or the offer of the option that does it. */
export function BlackList({ navigation }: ScreenProps<'BlackList'>) {
  const productId = useSelector(getProductId) ?? '';
  // The key mounts everything anew for another product. Without it `isConnected` would carry over,
  // and a product without the option would show a list instead of the offer.
  return <ProductBlackList key={productId} productId={productId} navigation={navigation} />;
}

function ProductBlackList({ productId, navigation }: OfProduct) {
  const dispatch = useDispatch();
  const list = useSelector(getBlackListInfo);
  // Only an active white list counts against it; while the mode is unknown the black list is taken
  // to be in force.
  const isInForce = useSelector(getBlackWhiteListActive) !== IBlackWhiteListActive.white;
  const hasInfo = Boolean(useSelector(getCurrentProductInfo));
  const infoState = useSelector(selectRequestState(productInfoLoader.key));
  const isSubscribed = useSelector((state: RootState) => getHasService(state, IServices.BW_LIST));
  /** Here and just now: the exchange's information tells so a little later. */
  const [isConnected, setIsConnected] = useState(false);
  // Until the list is there, unknown numbers count as not allowed.
  const unknownNumbers = useUnknownNumbers(productId, list?.allow_unknown_number ?? false, tellFailure);

  // What is read after each change ends without a word: the change itself tells how it went.
  const isAsked = useRef(true);
  const { loadData, requestState } = useLoadDataByAction({
    dispatchFn: () => IVRAC.loadBlackListStart({ productId, loader: listLoader }),
    loader: listLoader,
    loadOnStart: true,
    saveDataOnUnmount: true,
    // From here on failures are silent until the user asks again. The switch is also given the
    // value that the list holds.
    onSuccessLoad: () => {
      isAsked.current = false;
      unknownNumbers.follow(list?.allow_unknown_number ?? false);
    },
    // Tells of the failure once for each time the user asked: on opening, or after `onReload`.
    onFailureLoad: () => {
      if (isAsked.current) tellFailure();
      isAsked.current = false;
    },
  });
  const { askToRemove, isRemoving } = useEntryRemoval(productId);
  const { connect, isConnecting } = useConnectOption({
    loader: enablingLoader,
    code: IServices.BW_LIST,
    onEnd: setIsConnected,
  });

  // Either sign is enough: the product's information, or a connection made on this screen that the
  // information doesn't show yet.
  const isNeedShowUpSale = !isSubscribed && !isConnected;
  // Without the product's information the offer component is used too, but it then shows the state
  // of loading and sells nothing. Hooks have to stay above this return, or their order would
  // change between renders.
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
  // Hands over the entry's values as they are listed; the form opens with them and measures
  // changes against them.
  const edit = ({ number_type, number, comment, number_id }: BlackListNumber) =>
    navigation.navigate('AddNumberToBlackList', {
      blackListNumberType: number_type,
      action: IAddNumberToBlackListAction.update,
      number,
      comment,
      numberId: number_id,
    });

  return (
    <BlackListView
      numbers={list?.list_numbers}
      state={requestState}
      isInForce={isInForce}
      isAllowed={unknownNumbers.isAllowed}
      isRemoving={isRemoving}
      onAllow={unknownNumbers.allow}
      onAddPhone={() => add(IBlackListNumberType.tel, TEvent.Blacklist_AddPhone)}
      onAddSip={() => add(IBlackListNumberType.sip, TEvent.Blacklist_AddSIP)}
      onEdit={edit}
      onRemove={askToRemove}
      onReload={() => {
        // Has to come before the loading starts, so that a failure of this reading is told.
        isAsked.current = true;
        loadData();
      }}
    />
  );
}
