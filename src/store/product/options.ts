import type { ProductInfo, ProductService } from '@/server/operations/models';

/** The group limits of the base and the extended plan. */
export const baseLimit = 1;
export const extendedLimit = 5;

/** A paid option as the exchange has it. */
export type Option = Partial<ProductService>;

const missing: Option = {};

/** An empty record when the exchange lacks the option, or isn't known yet. */
export const findOption = (info: ProductInfo | null | undefined, code: string): Option =>
  info?.services?.find((service) => service.code === code) ?? missing;

export const isSubscribed = (option?: Option): boolean => Boolean(option?.code) && option?.status !== null;

export const hasFee = ({ service_fee, service_fee_by_day }: Option) =>
  Number(service_fee) > 0 || Number(service_fee_by_day) > 0;

const limitOf = (option?: Option) => option?.limit_quantity ?? 0;

export const isBaseOrMoreAllowGroup = (option?: Option) => limitOf(option) >= baseLimit;
export const isMoreThenBaseAllowGroup = (option?: Option) => limitOf(option) > baseLimit;
export const isMoreThenExtendedAllowGroup = (option?: Option) => limitOf(option) >= extendedLimit;
export const isMoreExtendedAllowGroup = (option?: Option) => limitOf(option) > extendedLimit;
