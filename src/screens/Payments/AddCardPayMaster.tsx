/*
 * Shows the gateway's page in a web view, watches the addresses it visits and, once one of them
 * carries a code, sends that code to bind the card. The page is covered while it first loads and
 * while the order runs. A cancelled or expired visit and a failed order both lead back; a bound
 * card leads to one of three places, depending on how the user came here.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { MainLoader, Page, Retry } from '@/components';
import { EViewColors } from '@/components/theme';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { WebPage } from '@/platform/links/webView';
import { ILoaderName, Loader } from '@/server/loaders';
import type { PaymentCard } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventProp } from '@/services/analytics/events';
import { paymentsAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import { isSuccessful } from '@/store/requests/isSuccessful';
import type { Recognition } from '@/store/requests/recognise';
import { getIsRegistration, getPayerId } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { cardPages, getCardPage, toPaymentLink } from './gateway';
import { useCardsExit } from './useCardsExit';
import { WithMerchant } from './WithMerchant';

const { auto, redirectUri, addCardErrorMessage, lostCard, cardBound } = texts.payments;
/**
 * The same loader goes to useSend and into the action, so that both speak of one request.
 */
const loader = new Loader(ILoaderName.AutoPaymentAttachCard);

/** The same card may be bound again with another limit. */
const recognition: Recognition = {
  read: paymentsAC.loadAutoPaymentCardInfoStart,
  loader: new Loader(ILoaderName.PaymentCardInfo),
  // A mark joins number, date, sum and period, since the number alone can't tell a new binding:
  // the same card with limit 3000 and then 5000 gives two different marks.
  marks: ({ graphAPI }) => {
    const info = graphAPI.data.autoPaymentCardInfo;
    const toMark = ({ cardNum, createDate, limSum, limPeriod }: PaymentCard) =>
      [cardNum, createDate, limSum, limPeriod].join();
    // cardInfo may be one card or a list, and flat() evens that out: a single card gives one mark,
    // null gives an empty list. If the info itself is missing, no list is returned at all, so "not
    // read" stays apart from "no cards".
    return info && [info.cardInfo ?? []].flat().map(toMark);
  },
};

/** The gateway's page on which the user enters the card. It returns with a code that binds it. */
export function AddCardPayMaster({ navigation, route: { params } }: ScreenProps<'AddCardPayMaster'>) {
  const { chargeLimit, selectedPeriod, goScreenWhenSuccess } = params;
  const accountId = useSelector(getPayerId);
  const isRegistration = useSelector(getIsRegistration);
  // Starts covered, is uncovered at the end of a load, and is covered again when a code comes in.
  const [isCovered, setIsCovered] = useState(true);
  /** The page returns once: its code serves for one card, and each address is told twice. */
  const hasReturned = useRef(false);
  useCardsExit(navigation);

  const { send, isSending } = useSend({
    loader,
    isAccepted: ({ graphAPI }) => isSuccessful(graphAPI.data.autoPaymentAttachCard),
    // Both outcomes are reported. After a failure the user must leave, because hasReturned keeps
    // this page from following another code.
    onEnd: (isBound) => {
      AnalyticsService.reportEvent(TEvent.Payments_AddCard, { [TEventProp.success]: isBound });
      if (!isBound) navigation.goBack();
    },
    order: { recognition, lostText: lostCard, doneText: cardBound },
    // A screen named by the caller wins over everything else; then registration goes on to the
    // cards, and otherwise the stack above the root is rebuilt from the settings and the cards.
    onDone: () => {
      if (goScreenWhenSuccess) navigation.goBack(goScreenWhenSuccess);
      else if (isRegistration) navigation.navigate(IScreensNames.MyCards);
      else navigation.resetAboveRoot({ name: IScreensNames.MainSettings }, { name: IScreensNames.MyCards });
    },
    failedText: addCardErrorMessage,
  });

  // Called with every address the page tells of; those that don't begin with redirectUri are the
  // gateway's own steps and pass by. hasReturned is a ref because it must hold at once: a second
  // telling may come before the next render, when state would still read false.
  const follow = (address: string) => {
    if (hasReturned.current || !address.startsWith(redirectUri)) return;
    // Tested before the code, so that a cancelled visit sends no order and reports no event.
    if (/result=(cancel|expired)/i.test(address)) {
      hasReturned.current = true;
      navigation.goBack();
      return;
    }
    // The code is everything after the first "code=" to the end of the address: "…?code=AB12"
    // gives "AB12". An address without "code=" gives undefined and is ignored, while "code=" with
    // nothing after it gives an empty string.
    const [, code] = address.match(/code=(.*)/is) ?? [];
    if (code === undefined) return;
    setIsCovered(true);
    // hasReturned is still false at this point, so a later address can still bring a usable code.
    if (!code || !accountId) return;
    hasReturned.current = true;
    send(
      paymentsAC.autoPaymentAttachCard({ accountId, selectedPeriod, chargeLimit, code, redirectUri, loader }),
    );
  };

  return (
    <Page title={params.pageTitle ?? auto} scrolls={false} isEndClear>
      <WithMerchant>
        {({ merchantId }) => (
          <>
            <CardPage
              address={getCardPage({ ...params, merchantId })}
              onAddress={follow}
              onLoadEnd={() => setIsCovered(false)}
            />
            {(isCovered || isSending) && (
              <View style={styles.cover}>
                <MainLoader isContained />
              </View>
            )}
          </>
        )}
      </WithMerchant>
    </Page>
  );
}

interface CardPageProps {
  address: string;
  onAddress: (address: string) => void;
  onLoadEnd: () => void;
}

/**
 * A component of its own because the address exists only inside WithMerchant's render function,
 * where no hook may be called. Mounted there, it can take the first address into state.
 */
function CardPage({ address, onAddress, onLoadEnd }: CardPageProps) {
  // The page stays as it was opened, whatever is read again meanwhile.
  const [url] = useState(address);
  return (
    <WebPage
      url={url}
      title={auto}
      onAddress={onAddress}
      onLoadEnd={onLoadEnd}
      toSystemLink={toPaymentLink}
      renderFailure={(retry) => <Retry onPress={retry} />}
      tellingPages={cardPages}
    />
  );
}

/**
 * The cover lies over the page instead of replacing it, so the web view stays mounted and goes on
 * loading beneath.
 */
const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    backgroundColor: EViewColors.background,
  },
});
