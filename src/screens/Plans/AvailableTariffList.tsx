/*
 * Lists the tariffs on offer as radio boxes and leads on to the details of the chosen one. Until a
 * box is tapped, the tariff in use counts as chosen, and the button stays off for it. A press
 * opens the detail screen with the selected tariff, or the result page if the store holds a
 * refusal.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { IButtonType, Loadable, Page, VeltoButton } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { tariffInfoLoader } from '@/server/loaders';
import { tariffPlanAC } from '@/store/actionCreatorIndex';
import { getProductId, getTariffInfo, getTariffRefusal, selectRequestState } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { TariffBox } from './TariffBox';
import { TariffsOnSite } from './TariffsOnSite';

const { title, submit } = texts.dashboard.settings.tariff;

/**
 * Made once for the module, so that each render passes the same selector to `useSelector`.
 */
const getInfoState = selectRequestState(tariffInfoLoader.key);

/** The price lists for calls among which the exchange may choose. */
export function AvailableTariffList({ navigation }: ScreenProps<'AvailableTariffList'>) {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const info = useSelector(getTariffInfo);
  const refusal = useSelector(getTariffRefusal);
  const requestState = useSelector(getInfoState);
  // Holds only a tap, not the tariff in use, so the preselection follows the info when that
  // arrives or changes.
  const [chosenId, setChosenId] = useState<string | null>();

  const tariffs = info?.available_tariffs;
  const currentId = info?.tariff_id;
  // With 300 in use the 300 box is selected until a tap on 1000 moves the choice; with 77 in use
  // and only 300 and 1000 offered, nothing is. The first check keeps an offer without an id from
  // matching a missing current id. The result is the very object from the list, which the boxes
  // rely on when they compare by identity.
  const selected = tariffs?.find(({ tariff_id }) => tariff_id && tariff_id === (chosenId ?? currentId));

  // The refusal comes before the choice, so even a valid selection leads to the result page.
  const goOn = () => {
    // Changed by a request that was still under way, or of an exchange that was chosen since.
    if (refusal) navigation.navigate(IScreensNames.TariffChangeResult, { type: refusal });
    else if (selected) navigation.navigate(IScreensNames.AvailableTariffDetail, { selectedTariff: selected });
  };

  return (
    <Page
      title={title}
      footer={
        tariffs && (
          <>
            <TariffsOnSite />
            <VeltoButton
              type={IButtonType.main}
              title={submit}
              disabled={!selected || selected.tariff_id === currentId}
              onPress={goOn}
            />
          </>
        )
      }
    >
      <Loadable
        state={requestState}
        data={tariffs}
        onRetry={() => {
          // Without a chosen exchange a retry does nothing. This is the only request the screen
          // makes itself; opening it uses the info that the store already holds.
          if (productId) dispatch(tariffPlanAC.startLoadTariffInfo({ productId, loader: tariffInfoLoader }));
        }}
      >
        {(offers) => (
          <View role="radiogroup" style={{ gap: 24, paddingTop: 12 }}>
            {offers.map((tariff) => (
              <TariffBox
                key={tariff.tariff_id}
                tariff={tariff}
                isSelected={tariff === selected}
                onPress={() => setChosenId(tariff.tariff_id)}
              />
            ))}
          </View>
        )}
      </Loadable>
    </Page>
  );
}
