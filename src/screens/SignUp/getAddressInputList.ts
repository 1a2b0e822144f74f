/*
 * Describes the fields of an address in tables and translates between the ids of the form and the
 * names of the server. getAddressInputList builds the fields, filled in if an address is known,
 * and toAddressParts turns the typed form back, with an empty string for what is missing.
 */
import type { VeltoFormField } from '@/components';
import type { AddressData } from '@/store/selfPurchase/actions';
import texts from '@/texts/catalogue';
import { toOnlyDigits } from '@/texts/format';

/**
 * The order of the members is the order of the fields in the list.
 */
enum EAddressInputNames {
  index = 'index',
  region = 'region',
  city = 'city',
  street = 'street',
  house = 'house',
  structure = 'structure',
  apartment = 'apartment',
}

export type AddressForm = Partial<Record<keyof typeof EAddressInputNames, string>>;
export type AddressParts = Omit<AddressData, 'customerId' | 'addressType' | 'addressId'>;

/**
 * Read in both directions: a known flat '12' fills the field apartment, and a typed apartment '12'
 * is sent as flat.
 */
const parts: Record<EAddressInputNames, keyof AddressParts> = {
  index: 'zipCode',
  region: 'region',
  city: 'city',
  street: 'street',
  house: 'house',
  structure: 'building',
  apartment: 'flat',
};

/**
 * Spread over the common title and errorText, so an entry here can override them.
 */
const fields: Record<EAddressInputNames, Partial<VeltoFormField>> = {
  index: { maxLength: 6, required: true, keyboardType: 'number-pad', getPattern: toOnlyDigits },
  region: { maxLength: 50 },
  city: { maxLength: 50, required: true },
  street: { maxLength: 100, offset: 50 },
  house: { maxLength: 20, offset: 50 },
  structure: { maxLength: 20, offset: 50 },
  apartment: { maxLength: 50, offset: 50 },
};

/** The fields of an address, empty or with one that is known already. */
export const getAddressInputList = (address?: AddressParts): VeltoFormField[] =>
  Object.values(EAddressInputNames).map((id) => ({
    id,
    title: texts.address.fields[id],
    errorText: texts.global.notEmptyMessage,
    ...fields[id],
    ...(address && { value: address[parts[id]] }),
  }));

/** What was typed, as the server names it. */
export const toAddressParts = (form: AddressForm) =>
  Object.fromEntries(
    Object.values(EAddressInputNames).map((id) => [parts[id], form[id] ?? '']),
  ) as unknown as AddressParts;
