import type { ProductInfo, Role } from '@/server/operations/models';
import { IServices } from '@/texts/enums/services';
import type { RootState } from '../state';
import { baseLimit, findOption, isSubscribed } from './options';

export const getProduct = ({ product }: RootState) => product.product;

export const getProductId = (state: RootState) => getProduct(state)?.id;

export const getProductInfo = ({ graphAPI }: RootState) => graphAPI.data.productInfo;

export const getCurrentProductInfo = (state: RootState): ProductInfo | null | undefined => {
  const product = getProduct(state);
  return product && (getProductInfo(state)[product.id] as ProductInfo | undefined);
};

const getOption = (state: RootState, code: IServices) => findOption(getCurrentProductInfo(state), code);

/** Whether the chosen exchange has a paid option connected. False until its information is known. */
export const getHasService = (state: RootState, code: IServices): boolean =>
  isSubscribed(getOption(state, code));

/** Several phones of an employee ring only with the extended plan. */
export const hasExtendedPlan = (state: RootState) =>
  getHasService(state, IServices.ALLOW_GROUPS) &&
  getOption(state, IServices.ALLOW_GROUPS).limit_quantity !== baseLimit;

/** Its one group rings the members' main numbers, one after another or all at once, and announces nothing. */
export const hasOneGroupPlan = (state: RootState) =>
  getOption(state, IServices.ALLOW_GROUPS).limit_quantity === baseLimit &&
  getHasService(state, IServices.ALLOW_GROUPS);

/** Employees that the smallest plan allows, in all. */
const SMALL_PLAN_SEATS = 3;

/** Whether a further employee needs a larger plan. Nobody is sent to buy one before his own plan is known. */
export const needsPlanForMore = (state: RootState, employeeCount: number) => {
  const seats = getOption(state, IServices.PROFILE);
  const isSmall =
    !getHasService(state, IServices.ALLOW_GROUPS) ||
    (isSubscribed(seats) && seats.limit_quantity === SMALL_PLAN_SEATS);
  return Boolean(getCurrentProductInfo(state)) && isSmall && employeeCount >= SMALL_PLAN_SEATS;
};

/** How many employees the plan includes. Each further one costs a fee; nothing where there is none. */
export const getIncludedEmployees = (state: RootState): number | undefined =>
  getHasService(state, IServices.ALLOW_GROUPS)
    ? (getOption(state, IServices.PROFILE).quantity_free ?? undefined)
    : undefined;

/** The account lets nobody in with a password alone. */
export const isTwoFactorOn = (state: RootState) =>
  Boolean(getCurrentProductInfo(state)?.two_factor_auth_config?.account?.enabled);

export const getProductMembers = ({ graphAPI }: RootState) => graphAPI.data.members;

const noRoles: Role[] = [];

export const getProductRoles = ({ graphAPI }: RootState) => graphAPI.data.roles ?? noRoles;

export const getOutgoingNumbers = ({ graphAPI }: RootState) => graphAPI.data.outgoingNumbers;
