/*
 * Draws the request page: the offer's lines, the contact fields, a tip where wanted and the submit
 * button. One request object serves both the fields, with values and setters, and the button, with
 * its readiness and submit.
 */
import { IButtonType, Page, VeltoButton } from '@/components';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';
import { offerStyles } from './offerStyles';
import { SalesRequestFields } from './SalesRequestFields';
import type { SalesRequest } from './useSalesRequest';

interface RequestSubscribeViewProps {
  offer: { title: string; text: readonly string[] };
  request: SalesRequest;
  /**
   * Comes apart from request.phoneError because the caller keeps it true after the error itself
   * has gone.
   */
  isTipShown: boolean;
}

const { submit, numberTip } = texts.requestSubscribe;

export const RequestSubscribeView = ({ offer, request, isTipShown }: RequestSubscribeViewProps) => (
  <Page title={offer.title} isBusy={request.isSending}>
    {offer.text.map((line, at) => (
      // The same line may stand between several.
      // biome-ignore lint/suspicious/noArrayIndexKey: the lines never move
      <VeltoText key={at} style={offerStyles.text}>
        {line}
      </VeltoText>
    ))}
    <SalesRequestFields request={request} phoneErrorText={texts.global.invalidNumber} />
    {isTipShown && <VeltoText style={offerStyles.secondary}>{numberTip}</VeltoText>}
    <VeltoButton
      type={IButtonType.main}
      title={submit}
      disabled={!request.isReady}
      onPress={request.submit}
      style={offerStyles.submit}
    />
  </Page>
);
