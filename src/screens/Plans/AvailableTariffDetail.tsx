/*
 * Shows what the switch to the tariff from the route costs and sends it on confirmation. Price and
 * fee follow the store's current offer with the same id, and the route's copy fills in when there
 * is none. The request runs through `useSwitch`, which can also read the tariff info again to find
 * out whether the change took place. Success opens a result screen on top of this one.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Page } from '@/components';
import { ETextColors, EViewColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { switchTariffLoader, tariffInfoLoader } from '@/server/loaders';
import { tariffPlanAC } from '@/store/actionCreatorIndex';
import { getProductId, getTariffInfo, getTariffRefusal } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { TariffChangeResultType } from '@/texts/enums/screenModes';
import { Conditions } from './Conditions';
import { Fact } from './Fact';
import { SwitchButton } from './SwitchButton';
import { TariffsOnSite } from './TariffsOnSite';
import { useSwitch } from './useSwitch';

const tariffTexts = texts.dashboard.settings.tariff;

/** What the switch to a tariff costs, and its confirmation. */
export function AvailableTariffDetail({ navigation, route }: ScreenProps<'AvailableTariffDetail'>) {
  const dispatch = useDispatch();
  const { selectedTariff } = route.params;
  const productId = useSelector(getProductId) ?? '';
  const info = useSelector(getTariffInfo);
  // A refusal of any kind turns the button off here; the list screen uses the same value to open
  // the result page.
  const refusal = useSelector(getTariffRefusal);
  // Another exchange may have been chosen since: it has prices of its own, or no such tariff.
  const offer = info?.available_tariffs?.find(({ tariff_id }) => tariff_id === selectedTariff.tariff_id);
  // If the route says 100 and the store now says 250 for the same id, the page shows 250. Without
  // an offer the route's figures remain visible, but the button is off.
  const tariff = offer ?? selectedTariff;
  // Only builds the action. It serves both the recognition in `useSwitch` and the retry beside the
  // button, so both update the same loader state.
  const readInfo = () => tariffPlanAC.startLoadTariffInfo({ productId, loader: tariffInfoLoader });
  // Also becomes true after a successful switch, as soon as the info is read again, and so keeps
  // the tariff from being bought a second time.
  const isInUse = selectedTariff.tariff_id === info?.tariff_id;

  const { switchTo, isBusy, infoState } = useSwitch({
    loader: switchTariffLoader,
    recognition: {
      read: readInfo,
      loader: tariffInfoLoader,
      // The proof of success is the tariff in use, not the answer to the request: a lost answer
      // can still end in `onDone`.
      marks: (state) => [getTariffInfo(state)?.tariff_id === selectedTariff.tariff_id],
    },
    lostText: tariffTexts.lostAnswer,
    doneText: tariffTexts.info.success.title,
    // `push` leaves this screen beneath the result, unlike the plan screen, which is replaced.
    // Whoever returns here finds the button off through `isInUse`.
    onDone: () =>
      navigation.push(IScreensNames.TariffChangeResultSwipeDisabled, {
        type: TariffChangeResultType.success,
        tariff: tariff.tariff_name,
      }),
  });
  const change = () => {
    // The id of a tariff may be empty, and then there is nothing to ask the operator for.
    if (!tariff.tariff_id) return;
    // `tariff` has the same id as `selectedTariff` whether it comes from the store or the route,
    // so the tariff sent is the one that `marks` looks for.
    switchTo(
      tariffPlanAC.startSwitchTariff({ tariffId: tariff.tariff_id, productId, loader: switchTariffLoader }),
    );
  };

  return (
    <Page
      title={tariff.tariff_name ?? undefined}
      isBusy={isBusy}
      footer={
        <>
          <TariffsOnSite />
          <VeltoText style={styles.binding}>{tariffTexts.onceMonthly}</VeltoText>
          <SwitchButton
            title={tariffTexts.submitDetails}
            state={infoState}
            onRetry={() => dispatch(readInfo())}
            disabled={!offer || Boolean(refusal) || isInUse}
            onPress={change}
          />
        </>
      }
    >
      <Conditions>
        <Fact label={tariffTexts.changeCost} value={tariff.switch_cost} unit={tariffTexts.rubles} />
        <Fact label={tariffTexts.minPayment} value={tariff.subscribe_fee} unit={tariffTexts.perMonth} />
        <Fact label={tariffTexts.changeDate} value={tariffTexts.now} />
        <View style={styles.line} />
        <VeltoText style={styles.note}>{tariffTexts.detailsDetails}</VeltoText>
      </Conditions>
    </Page>
  );
}

const styles = StyleSheet.create({
  line: { width: 56, height: 1, marginVertical: 12, backgroundColor: EViewColors.border },
  binding: { ...textStyles.note, alignSelf: 'center', textAlign: 'center' },
  note: { fontSize: 13, lineHeight: 18, color: ETextColors.hint },
});
