/*
 * Describes the payments slice, whose card is undefined until loaded.
 */
import type { PaymentCard } from '@/server/operations/models';

export interface PaymentsState {
  cardInfo?: PaymentCard;
}

export const initialPayments: PaymentsState = { cardInfo: undefined };
