/*
 * Builds the settings menu of the chosen product from the store and hands it to ATSSettingsView.
 * Selectors decide which rows are hidden and what their subtitles say, while the presses report
 * events and navigate. The lists behind the menu are requested on each focus, and also when the
 * product changes while the screen is in front. Their answers come back through the store, so the
 * rows are built anew on rendering and hold no state of their own, apart from the plan row's
 * memory of having been shown.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { MenuRow } from '@/components';
import { useChange, useHandler } from '@/components/hooks';
import type { PlainScreenName } from '@/navigation/routeParams';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName, isRequestStateLoading, isRequestStateSuccess, Loader } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { PERMISSION } from '@/services/PermissionService';
import { usePermission } from '@/services/usePermission';
import { IVRAC } from '@/store/actionCreatorIndex';
import {
  getIncomingAndWidgetLines,
  getLoadersRequestState,
  getMelodiesRequestState,
  getProductId,
  getSchemasCount,
  getTariffRefusal,
} from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { ATSSettingsView } from './ATSSettingsView';
import { getIsBlackListOffered, getIsPlanOffered, getIsTariffOffered, getTariffName } from './offers';
import { useOnceTrue } from './useOnceTrue';

const { settings } = texts.dashboard;
const blackListLoader = new Loader(ILoaderName.LoadBlackList);

/** What is opened under it closes in one step, with all that was opened from there. */
const HUB_KEY = IScreensNames.ATSSettings;

/**
 * The number of lines is drawn from both lists, so both requests are looked at before it counts as
 * known.
 */
const areLinesLoaded = (state: RootState) =>
  isRequestStateSuccess(
    getLoadersRequestState(state, ILoaderName.IVRIncomingLines),
    getLoadersRequestState(state, ILoaderName.Widgets),
  );
/**
 * Adds up the lines of all groups: groups with 2 and 3 lines give 5, and no groups give 0.
 */
const countLines = (state: RootState) =>
  getIncomingAndWidgetLines(state).reduce((count, { data }) => count + data.length, 0);
const areMelodiesLoaded = (state: RootState) => isRequestStateSuccess(getMelodiesRequestState(state));
const isRecordingLoading = (state: RootState) =>
  isRequestStateLoading(getLoadersRequestState(state, ILoaderName.GetCallRecSettings));

/** All that can be set up in the chosen exchange. */
export function ATSSettings({ navigation }: ScreenProps<'ATSSettings'>) {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const linesCount = useSelector(countLines);
  const areCounted = useSelector(areLinesLoaded);
  const schemasCount = useSelector(getSchemasCount) ?? 0;
  const tariffName = useSelector(getTariffName);
  // Set only when the tariff can't be changed, and then it is the reason that the result screen
  // receives as its type.
  const refusal = useSelector(getTariffRefusal);

  const ivrAllowed = usePermission(PERMISSION.VIEW_IVR);
  const blackListOffered = useSelector(getIsBlackListOffered);
  // Nobody loses the row under his finger.
  const planShown = useOnceTrue(useSelector(getIsPlanOffered));
  const tariffOffered = useSelector(getIsTariffOffered);
  // The melodies are not among the lists that load requests, so this row depends on their having
  // been loaded elsewhere.
  const voiceMailShown = useSelector(areMelodiesLoaded);

  // Other screens load the same lists for themselves, and may leave before the answer.
  const load = useHandler(() => {
    // Without a product there is nothing to ask for. Once one is chosen, useChange or the next
    // focus makes up for it.
    if (!productId) return;
    dispatch(IVRAC.loadIncomeLinesStart(productId, IScreensNames.ConnectedNumbers));
    dispatch(IVRAC.loadWidgetsStart(productId));
    dispatch(IVRAC.getFwdSchemas(productId));
    dispatch(IVRAC.loadRegionsStart(productId));
  });
  // What addListener returns is handed back as the effect's cleanup, so the listener goes with the
  // screen.
  useEffect(() => navigation.addListener('focus', load), [navigation, load]);
  // A change behind another screen is passed over here: the next focus loads the product that is
  // chosen by then, and those in between cost no requests.
  useChange(productId, () => {
    if (navigation.isFocused()) load();
  });

  // Gives back the handler instead of acting, so that calling it while the rows are built neither
  // reports nor navigates.
  const openUnderKey = (event: TEvent, route: PlainScreenName) => () => {
    AnalyticsService.reportEvent(event);
    navigation.navigate(route, undefined, HUB_KEY);
  };

  const openTariff = () => {
    AnalyticsService.reportEvent(TEvent.Settings_Tariff_Calls);
    // A refusal such as 'denied' or 'monthly' is explained on the result screen, and the list of
    // tariffs is never opened.
    if (refusal) navigation.navigate(IScreensNames.TariffChangeResult, { type: refusal }, HUB_KEY);
    else navigation.navigate(IScreensNames.AvailableTariffList, undefined, HUB_KEY);
  };

  // Rows that aren't offered stay in the array with isHidden, which keeps the order in one place.
  const rows: MenuRow[] = [
    {
      text: settings.connectedNumbers.title,
      subtitle: linesCount,
      isLoadingSubtitle: !areCounted,
      onPress: () => {
        AnalyticsService.reportEvent(TEvent.Settings_Numbers);
        navigation.navigate(IScreensNames.ConnectedNumbers);
      },
    },
    {
      text: settings.schemeIVAR,
      subtitle: schemasCount,
      isHidden: !ivrAllowed,
      onPress: () => navigation.navigate(IScreensNames.IncomingLines),
    },
    {
      text: settings.callRecordSettings.title,
      onPress: openUnderKey(TEvent.Settings_Record, IScreensNames.CallRecordSettings),
    },
    {
      text: settings.blackList.title,
      isHidden: !blackListOffered,
      onPress: openUnderKey(TEvent.Settings_Blacklist, IScreensNames.BlackList),
    },
    {
      text: settings.plan.title,
      isHidden: !planShown,
      onPress: () => {
        AnalyticsService.reportEvent(TEvent.Settings_Version);
        navigation.navigate(IScreensNames.AvailablePlanList);
      },
    },
    {
      text: settings.tariff.title,
      subtitle: tariffName,
      isHidden: !tariffOffered,
      onPress: openTariff,
    },
    {
      text: settings.ivrSchemeCreate.voiceMail,
      isHidden: !voiceMailShown,
      onPress: () => navigation.navigate(IScreensNames.VoiceMailSettings),
    },
  ];

  return (
    <ATSSettingsView
      rows={rows}
      isBusy={useSelector(isRecordingLoading)}
      onRefresh={() => {
        // Pulling to refresh asks only for the black list, under the loader shared by all
        // renderings. The other lists wait for the next focus.
        if (productId) dispatch(IVRAC.loadBlackListStart({ productId, loader: blackListLoader }));
      }}
    />
  );
}
