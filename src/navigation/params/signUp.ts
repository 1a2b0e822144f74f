import type { RefObject } from 'react';
import type { PickedFile } from '@/platform/files/filePickers.types';
import type { DidNumber, DidRegion } from '@/server/operations/models';
import type { AddressData } from '@/store/selfPurchase/actions';
import type { ENumberType } from '@/texts/enums/numberTypes';

/** Becoming a customer. */
export interface SignUpParams {
  SignUpTariff: { leadId: string };
  NumberType: { numberType: ENumberType; callback: (numberType: ENumberType) => void };
  NumbersList: { region: DidRegion };
  /** Nothing when the customer keeps a number of his own. */
  Congratulations:
    | {
        params: ChosenNumber;
        /** The number is the customer's already: he can't choose another. */
        isAdded?: boolean;
      }
    | undefined;
  /** The registration address. */
  CheckAddress: { address: AddressData; typed?: Typed };
  /** The pages with the photograph and with the registration address. */
  CheckPassport: { photo: PickedFile; address: PickedFile; typed?: Typed };
}

/** The screen below keeps what was typed into a form, for who goes back to it and on again. */
type Typed = RefObject<Record<string, string>>;

export interface ChosenNumber {
  didNumber: DidNumber;
  /** As it is shown. */
  number: string;
  /** Roubles a month. */
  numberFee: number;
  /** Roubles, once. */
  addNumberFee: number;
}
