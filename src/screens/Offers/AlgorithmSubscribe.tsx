/*
 * Runs the offer of one paid algorithm: the route's type selects the texts, the service code and
 * the change to the group, while the layout is left to `AlgorithmSubscribeView`. A group has to be
 * chosen first. Pressing connect then leads either to the offer of a bigger plan or to the
 * connection itself, and a successful one dispatches the follow-up actions. Showing, submitting
 * and success are reported under the offer's title.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useConnectGroupOption } from '@/blocks/UpSale';
import { useHandler } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName, Loader, RequestState } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { BannerHelper } from '@/store/account/BannerHelper';
import { offerTaken } from '@/store/account/offerTaken';
import { usePaidOption } from '@/store/hooks/usePaidOption';
import { isMoreThenExtendedAllowGroup } from '@/store/product/options';
import { getProductId, selectRequestState } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { EDialAlgorithms } from '@/texts/enums/dialAlgorithms';
import { EAlgorithmBanner } from '@/texts/enums/offers';
import { EmptyGroupType } from '@/texts/enums/screenModes';
import { IServices } from '@/texts/enums/services';
import { AlgorithmSubscribeView } from './AlgorithmSubscribeView';
import { useGroupChoice } from './useGroupChoice';

const loader = new Loader(ILoaderName.EditGroup);
/**
 * Created once, so `useSelector` gets the same selector function at each render.
 */
const groupsLoading = selectRequestState(ILoaderName.GroupList);

/** Connects a paid way of distributing calls for one group. */
export function AlgorithmSubscribe({ navigation, route }: ScreenProps<'AlgorithmSubscribe'>) {
  const { algorithmType } = route.params;
  const dispatch = useDispatch();
  const offer = texts.algorithmSubscribe.upSale[algorithmType];
  const { title } = offer;
  const code = BannerHelper.getServiceName(algorithmType);
  const productId = useSelector(getProductId);
  const isLoading = useSelector(groupsLoading) === RequestState.in_progress;
  const groups = usePaidOption(IServices.ALLOW_GROUPS);
  const [isPlanOffered, setIsPlanOffered] = useState(false);
  const { group, chooseGroup } = useGroupChoice({
    navigation,
    name: 'AlgorithmSubscribe',
    title: texts.employees.groupChange,
    emptyTitle: title,
    emptyGroupType: EmptyGroupType.algorithm,
  });

  const report = useHandler((event: TEvent) => AnalyticsService.reportEvent(event, { type: title }));
  // Reports the showing after the first render, not at each one; it would repeat only if `report`
  // changed identity.
  useEffect(() => {
    report(TEvent.Upsale_Algoritm_Show);
  }, [report]);

  // This type is no dial algorithm: it switches on the group's `auto_redirect`. The other types
  // set `dial_alg_group` to the entry that `EDialAlgorithms` has under their name.
  const isRedirect = algorithmType === EAlgorithmBanner.same_employee;
  const { connect, isConnecting, isAllowed, along } = useConnectGroupOption({
    code,
    group,
    changes: isRedirect ? { auto_redirect: true } : { dial_alg_group: EDialAlgorithms[algorithmType] },
    loader,
    navigation,
    failedText: texts.global.errorMessage,
    onEnd: (isConnected) => {
      // The callback is also told of an end without a connection, which must neither count as a
      // success nor mark the offer as taken.
      if (!isConnected) return;
      report(TEvent.Upsale_Algoritm_Success);
      for (const action of offerTaken(algorithmType)) dispatch(action);
    },
  });

  const subscribe = () => {
    // Exchange, group and service code can each be missing; then nothing is reported or sent.
    if (!productId || !group || !code) return;
    // Comes before the plan check, so a press that ends in the plan offer counts as a submit too.
    report(TEvent.Upsale_Algoritm_Submit);
    // If the groups option does not pass this check, the bigger plan is offered and no connection
    // is requested.
    if (!isMoreThenExtendedAllowGroup(groups)) {
      setIsPlanOffered(true);
      return;
    }
    connect();
  };

  return (
    <AlgorithmSubscribeView
      header={'shortTitle' in offer ? offer.shortTitle : title}
      title={title}
      description={offer.text}
      service={code}
      group={group?.name}
      along={along}
      isReady={Boolean(productId && group) && isAllowed}
      isBusy={isLoading || isConnecting}
      isPlanOffered={isPlanOffered}
      onChooseGroup={chooseGroup}
      onConnect={subscribe}
      onPlanDeclined={() => setIsPlanOffered(false)}
      onPlanAccepted={() => {
        // Left true, the flag would keep the modal visible for as long as this screen stays
        // mounted under the plan list.
        setIsPlanOffered(false);
        navigation.navigate('AvailablePlanList');
      }}
    />
  );
}
