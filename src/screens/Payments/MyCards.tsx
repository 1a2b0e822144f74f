/*
 * Shows the bound card with the form for its automatic payment, or the offer to bind a card when
 * there is none. The card and its request state come from the store and are read again on mount,
 * on refresh and on retry. Hooks hold the typed sums, the switch, the exit and the signing, and
 * the unsaved state of the sums feeds both the switch and the exit. Removing a card asks first and
 * then sends the request through a loader of its own.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { LoadState, Page, Retry } from '@/components';
import { useHandler } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName, isRequestStateError, isRequestStateSuccess, Loader } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { paymentsAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import { isSuccessful } from '@/store/requests/isSuccessful';
import type { Recognition } from '@/store/requests/recognise';
import { getCardInfo, getCardInfoRequestState, getPayerId } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { AutoPaymentForm } from './AutoPaymentForm';
import { askToConfirm } from './askToConfirm';
import { BoundCard } from './BoundCard';
import { NoCard } from './NoCard';
import { useAutoPaymentSums } from './useAutoPaymentSums';
import { useAutoPaymentSwitch } from './useAutoPaymentSwitch';
import { useCardSign } from './useCardSign';
import { useCardsExit } from './useCardsExit';

const { payments, global } = texts;
/**
 * The same loader goes to useSend and into the action, so the hook follows the very request that
 * was sent.
 */
const detachLoader = new Loader(ILoaderName.AutoPaymentDetachCard);

/**
 * Lets a removal whose answer got lost be judged by reading the card again: the mark is true while
 * the store has a card number and false once it is gone.
 */
const deletionRecognition: Recognition = {
  read: paymentsAC.loadAutoPaymentCardInfoStart,
  loader: new Loader(ILoaderName.PaymentCardInfo),
  marks: (state) => [Boolean(getCardInfo(state)?.cardNum)],
};

/** The bank card bound to the account with its automatic payment, or the offer to bind one. */
export function MyCards({ navigation, route: { params } }: ScreenProps<'MyCards'>) {
  const dispatch = useDispatch();
  const accountId = useSelector(getPayerId);
  const card = useSelector(getCardInfo);
  const state = useSelector(getCardInfoRequestState);
  const isLoaded = isRequestStateSuccess(state);
  /** Until the first answer nobody can say that there is no card. */
  const [isKnown, setIsKnown] = useState(isLoaded);
  // Set during render, so no frame is drawn with the old value; the check on isKnown keeps this
  // from looping. It never turns false again, so a later reload keeps NoCard mounted with the
  // limit typed there.
  if (isLoaded && !isKnown) setIsKnown(true);

  const sums = useAutoPaymentSums(card);
  const { isActive, setIsActive, markSent } = useAutoPaymentSwitch(navigation, card, sums.isUnsaved);
  // Sums typed while the switch is off have no effect, so leaving them needs no question.
  const leave = useCardsExit(navigation, isActive && sums.isUnsaved);
  const { sign, isSigning } = useCardSign(navigation, params);
  const { send: detach, isSending: isDetaching } = useSend({
    loader: detachLoader,
    order: { recognition: deletionRecognition },
    isAccepted: ({ graphAPI }) => isSuccessful(graphAPI.data.autoPaymentDetachCard),
  });

  // The braces matter: an effect may return only a cleanup function, so the result of dispatch
  // must not be passed on.
  const load = useHandler(() => {
    dispatch(paymentsAC.loadAutoPaymentCardInfoStart());
  });
  // Relies on load staying the same function between renders; a new one each time would read the
  // card over and over.
  useEffect(load, [load]);

  const removeCard = (seen?: string | null) => {
    if (!accountId) return;
    AnalyticsService.reportEvent(TEvent.Payments_DeleteCard);
    detach(paymentsAC.autoPaymentDetachCard({ accountId, seen, loader: detachLoader }));
  };
  const deleteHandler = () =>
    askToConfirm({
      question: payments.deleteCardTitleAndroid,
      note: isActive ? payments.deleteCardTitleAutoPay : undefined,
      action: global.remove,
      // Takes the number from the render in which the question was asked, so the request names the
      // card that the user saw even if another has been read since.
      onConfirm: () => removeCard(card?.cardNum),
    });

  const drawCard = () => {
    // A card without a number counts as none. A known card stays on the screen when a new reading
    // fails, with the retry above it.
    if (card?.cardNum) {
      return (
        <View style={styles.card}>
          {isRequestStateError(state) && <Retry onPress={load} />}
          <BoundCard
            card={card}
            onRemove={deleteHandler}
            onBindAnew={() =>
              navigation.navigate(IScreensNames.AddCard, { goScreenWhenSuccess: params?.goScreenWhenSuccess })
            }
          />
          <AutoPaymentForm
            navigation={navigation}
            card={card}
            sums={sums}
            isActive={isActive}
            onChangeActive={setIsActive}
            onSaved={markSent}
          />
        </View>
      );
    }
    // Before the first success, loading and failure are drawn by LoadState. Offering to bind a
    // card at this point could mislead someone who has one.
    return !isKnown ? (
      <LoadState state={state} onRetry={load} />
    ) : (
      <NoCard state={state} onRetry={load} onSubmit={sign} />
    );
  };

  return (
    <Page title={payments.myCard} backButtonAction={leave} onRefresh={load} isBusy={isDetaching || isSigning}>
      {drawCard()}
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16 },
});
