/*
 * Holds the state behind the choice of a first number and leaves the drawing to SelectNumberView.
 * A type starts a load, the numbers arrive through the store, and getNumberSections makes the
 * cards from them, the type's rating and the batches per prefix. A chosen number goes on to
 * Congratulations as params made by toChoice.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import type { ScreenProps } from '@/navigation/screenNavigation';
import type { DidNumber } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventProp, TEventPropValue } from '@/services/analytics/events';
import { getDidNumberFeeByLoader } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { IScreensNames } from '@/texts/enumIndex';
import { ENumberType } from '@/texts/enums/numberTypes';
import { getNumberSections } from './numberSections';
import { getBeautyRatingValue } from './numberTypes';
import { SelectNumberView } from './SelectNumberView';
import { toChoice } from './toChoice';
import { numbersLoaders, useLoadNumbers } from './useLoadNumbers';

const getFreeNumbers = (state: RootState) => getDidNumberFeeByLoader(state, numbersLoaders);

/** The first telephone number of a new customer, from the three main regions. */
export function SelectNumber({ navigation }: ScreenProps<'SelectNumber'>) {
  const [numberType, setNumberType] = useState(ENumberType.general);
  // How many batches a prefix shows; without an entry it counts as one. The first press for more
  // therefore stores 2, the next one 3, and an empty object puts all regions back to their first
  // batch.
  const [batches, setBatches] = useState<Readonly<Record<string, number>>>({});
  const [chosen, setChosen] = useState<DidNumber>();
  const freeNumbers = useSelector(getFreeNumbers);
  const { state, loadData } = useLoadNumbers(() => setBatches({}));
  // Loads on start and after each change of type. loadData is a dependency too, so it must stay
  // the same function between renders, or each render would start a load.
  useEffect(() => {
    loadData(numberType);
  }, [loadData, numberType]);

  // Returns a handler, so the two ways to the search differ only in the event they report.
  const search = (event: TEvent) => () => {
    AnalyticsService.reportEvent(event);
    navigation.navigate(IScreensNames.SearchNumber);
  };
  const chooseType = () => {
    AnalyticsService.reportEvent(TEvent.SP_Screen_Type_Number);
    navigation.navigate(IScreensNames.NumberType, {
      numberType,
      // Runs while NumberType is still open. The numberType it compares with is the one from the
      // moment of opening, the same that was passed along as a param.
      callback: (type) => {
        // A number that is no longer in sight must not be bought.
        if (type !== numberType) setChosen(undefined);
        setNumberType(type);
      },
    });
  };
  const showMore = (prefix: string) => {
    AnalyticsService.reportEvent(TEvent.SP_Show_Next3_Number);
    setBatches({ ...batches, [prefix]: (batches[prefix] ?? 1) + 1 });
  };
  const select = () => {
    if (!chosen) return;
    AnalyticsService.reportEvent(TEvent.SP_Select_Number, { [TEventProp.type]: TEventPropValue.promo });
    navigation.navigate(IScreensNames.Congratulations, toChoice(chosen));
  };

  return (
    <SelectNumberView
      numberType={numberType}
      sections={getNumberSections(freeNumbers, getBeautyRatingValue(numberType), batches)}
      state={state}
      chosen={chosen?.didNumber}
      onRetry={() => loadData(numberType)}
      onChooseType={chooseType}
      onChoose={setChosen}
      onShowMore={showMore}
      onSearch={search(TEvent.SP_Show_More_Number_Lupa)}
      onSeeOthers={search(TEvent.SP_Show_More_Number)}
      onSelect={select}
    />
  );
}
