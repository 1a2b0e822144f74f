import { ENumberType } from '@/texts/enums/numberTypes';

/** How the server rates how easily a number is remembered. */
export const numberTypeValues: Record<ENumberType, number> = {
  [ENumberType.general]: 10,
  [ENumberType.silver]: 100,
  [ENumberType.gold]: 200,
  [ENumberType.platinum]: 300,
};

export const getBeautyRatingValue = (type: ENumberType) => numberTypeValues[type];

/** "7(495)123-45-67" becomes "+7 (495) 123-45-67". */
export const formatPhoneNumber = (value: unknown): string =>
  typeof value === 'string' ? `+${value.replace('(', ' (').replace(')', ') ')}` : '';
