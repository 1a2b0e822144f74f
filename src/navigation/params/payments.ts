import type { EPaymentPeriodsCodes, PayMasterSign } from '@/server/operations/models';
import type { AutoPaymentSuccessType, EPaymentType, GatewayPaymentType } from '@/texts/enums/payments';

/** Topping up and the bound card. An amount is whole roubles, as text. */
export interface PaymentsParams {
  PayMasterInit: { amount?: string } | undefined;
  PayMasterType: { amount: string; paymentType?: EPaymentType | null };
  /** The gateway's page. */
  PayMaster: { amount: string; paymentType: GatewayPaymentType };
  PayMasterResult: { result: 'success' | 'failed' };
  AutoPaymentSuccess: { screenType: AutoPaymentSuccessType };
  MyCards: CardParams | undefined;
  AddCard: (CardParams & { pageTitle?: string }) | undefined;
  /** The gateway's page that binds a card. */
  AddCardPayMaster: CardParams & {
    pageTitle?: string;
    /** Roubles. */
    chargeLimit: number;
    selectedPeriod: EPaymentPeriodsCodes;
    payMasterAddCardSign: PayMasterSign;
  };
}

interface CardParams {
  /** The key of the route that closes, with all above it, once a card is bound. */
  goScreenWhenSuccess?: string;
}
