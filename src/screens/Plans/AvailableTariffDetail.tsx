import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { IButtonType, Page, VeltoButton } from '@/components';
import { ETextColors, EViewColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { isRequestStateLoading, switchTariffLoader, tariffInfoLoader } from '@/server/loaders';
import { tariffPlanAC } from '@/store/actionCreatorIndex';
import { getLoadersRequestState, getProductId, getTariffInfo } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { useSend } from '@/store/useSend';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { TariffChangeResultType } from '@/texts/enums/screenModes';
import { Conditions } from './Conditions';
import { Fact } from './Fact';
import { TariffsOnSite } from './TariffsOnSite';

const tariffTexts = texts.dashboard.settings.tariff;

const isSwitching = (state: RootState) =>
  isRequestStateLoading(getLoadersRequestState(state, switchTariffLoader.key));

/** What the switch to a tariff costs, and its confirmation. */
export function AvailableTariffDetail({ navigation, route }: ScreenProps<'AvailableTariffDetail'>) {
  const { selectedTariff: tariff } = route.params;
  const productId = useSelector(getProductId) ?? '';
  const currentId = useSelector(getTariffInfo)?.tariff_id;
  const isOtherSwitchRunning = useSelector(isSwitching);

  const { send, isSending } = useSend({
    loader: switchTariffLoader,
    readAgain: () => [tariffPlanAC.startLoadTariffInfo({ productId, loader: tariffInfoLoader })],
    onDone: () =>
      navigation.push(IScreensNames.TariffChangeResultSwipeDisabled, {
        type: TariffChangeResultType.success,
        tariff: tariff.tariff_name,
      }),
  });
  const change = () => {
    // Begun before this screen was left and opened again.
    if (isOtherSwitchRunning || !tariff.tariff_id) return;
    send(
      tariffPlanAC.startSwitchTariff({ tariffId: tariff.tariff_id, productId, loader: switchTariffLoader }),
    );
  };

  return (
    <Page
      title={tariff.tariff_name ?? undefined}
      isBusy={isSending || isOtherSwitchRunning}
      footer={
        <>
          <TariffsOnSite />
          <VeltoButton
            type={IButtonType.main}
            title={tariffTexts.submitDetails}
            disabled={tariff.tariff_id === currentId}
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
  note: { fontSize: 13, lineHeight: 18, color: ETextColors.hint },
});
