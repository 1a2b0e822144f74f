/*
 * Sells one of two services, picked by the route's requestType. Both connecting hooks run on every
 * render, because hooks can't be called conditionally, and the connectors table decides which of
 * them a press uses. For the call back, the group and the number are checked first; the missing
 * one is marked in the view until it is chosen. A successful connection then dispatches the
 * actions that offerTaken gives for the service.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useConnectGroupOption, useConnectOption } from '@/blocks/UpSale';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName, Loader, RequestState } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { BannerHelper } from '@/store/account/BannerHelper';
import { offerTaken } from '@/store/account/offerTaken';
import { accountAC } from '@/store/actionCreatorIndex';
import { getOutgoingNumbers, selectRequestState } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import type { EServiceBanner } from '@/texts/enums/offers';
import { EmptyGroupType } from '@/texts/enums/screenModes';
import { IServices } from '@/texts/enums/services';
import { ExtensionSubscribeView } from './ExtensionSubscribeView';
import { useGroupChoice } from './useGroupChoice';

/** The call back is set up for one group, the black list for the whole exchange. */
const OFFERS: Record<EServiceBanner, { header: string; isForGroup: boolean }> = {
  autocallback: { header: texts.autoRecall.title, isForGroup: true },
  blacklist: { header: texts.extensionSubscribe.upSale.blacklist.title, isForGroup: false },
};
/**
 * The loaders are built once for the module, so each render passes the same objects.
 * blackListLoader goes both to its hook and into the action that the press sends.
 */
const groupLoader = new Loader(ILoaderName.EditGroup);
const blackListLoader = new Loader(ILoaderName.EnableBlackWhiteList);
const groupsLoading = selectRequestState(ILoaderName.GroupList);

/** Connects the automatic call back of a group, or the black list. */
export function ExtensionSubscribe({ navigation, route }: ScreenProps<'ExtensionSubscribe'>) {
  const { requestType } = route.params;
  const { header, isForGroup } = OFFERS[requestType];
  const dispatch = useDispatch();
  const numbers = useSelector(getOutgoingNumbers);
  const isLoading = useSelector(groupsLoading) === RequestState.in_progress;
  const [chosenNumber, setChosenNumber] = useState<string>();
  const [lacking, setLacking] = useState<'group' | 'number'>();
  // Only the number's text is kept in state and looked up in the current list, so a reloaded list
  // brings its new details. Without a choice, or when the chosen number has left the list, the
  // first number stands in; an empty or absent list gives undefined.
  const number = numbers?.find((one) => one.number === chosenNumber) ?? numbers?.[0];
  const { group, chooseGroup } = useGroupChoice({
    navigation,
    name: 'ExtensionSubscribe',
    title: texts.group.groupChoice,
    emptyTitle: texts.extensionSubscribe.emptyGroupTitle,
    emptyGroupType: EmptyGroupType.autocallback,
    // Clears only its own mark: choosing a group leaves a message about the number in place.
    onChoice: () => setLacking((field) => (field === 'group' ? undefined : field)),
  });

  const purchase = {
    navigation,
    // The flag has to be tested, since an end without a connection must leave the offer as it is.
    onEnd: (isConnected: boolean) => {
      if (isConnected) for (const action of offerTaken(requestType)) dispatch(action);
    },
  };
  const recall = useConnectGroupOption({
    ...purchase,
    code: IServices.GROUP_AUTO_CALLBACK,
    group,
    changes: { auto_dial: true, auto_dial_abonent_id: number?.abonent_id },
    loader: groupLoader,
  });
  const blackList = useConnectOption({ ...purchase, loader: blackListLoader, code: IServices.BW_LIST });

  const chooseNumber = () =>
    navigation.navigate('RecallNumber', {
      screenName: texts.group.recallNumberEdit,
      selectedRecallNumber: number,
      onSubmit: (picked) => {
        setChosenNumber(picked.number);
        setLacking((field) => (field === 'number' ? undefined : field));
      },
    });

  const connectRecall = () => {
    // The number comes before the group, so with both lacking only the number is marked. The test
    // is on abonent_id because that is the value written into the group's changes. Both returns
    // stand before the analytics event, so incomplete presses aren't reported; the event tells of
    // the attempt, not of its success.
    if (!number?.abonent_id) {
      setLacking('number');
      return;
    }
    if (!group) {
      setLacking('group');
      return;
    }
    AnalyticsService.reportEvent(TEvent.Upsale_Autocallback_On);
    recall.connect();
  };
  const connectors: Record<EServiceBanner, () => void> = {
    autocallback: connectRecall,
    blacklist: () => blackList.connect(accountAC.enableBlackWhiteListStart(blackListLoader)),
  };

  return (
    <ExtensionSubscribeView
      header={header}
      offer={texts.extensionSubscribe.upSale[requestType]}
      isForGroup={isForGroup}
      along={isForGroup ? recall.along : undefined}
      isAllowed={!isForGroup || recall.isAllowed}
      service={BannerHelper.getServiceName(requestType)}
      group={group?.name}
      number={number?.number_title}
      lacking={lacking}
      isBusy={recall.isConnecting || blackList.isConnecting || (isForGroup && isLoading)}
      onChooseGroup={chooseGroup}
      onChooseNumber={chooseNumber}
      onConnect={connectors[requestType]}
    />
  );
}
