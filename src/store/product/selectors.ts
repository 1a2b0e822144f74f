import type { ProductInfo, Role } from '@/server/operations/models';
import type { IServices } from '@/texts/enums/services';
import type { RootState } from '../state';

export const getProduct = ({ product }: RootState) => product.product;

export const getProductId = (state: RootState) => getProduct(state)?.id;

export const getProductInfo = ({ graphAPI }: RootState) => graphAPI.data.productInfo;

export const getCurrentProductInfo = (state: RootState): ProductInfo | null | undefined => {
  const product = getProduct(state);
  return product && (getProductInfo(state)[product.id] as ProductInfo | undefined);
};

/** Whether the chosen exchange has a paid option connected. False until its information is known. */
export const getHasService = (state: RootState, code: IServices): boolean =>
  getCurrentProductInfo(state)?.services?.some(
    (service) => service.code === code && service.status !== null,
  ) ?? false;

/** The account lets nobody in with a password alone. */
export const isTwoFactorOn = (state: RootState) =>
  Boolean(getCurrentProductInfo(state)?.two_factor_auth_config?.account?.enabled);

export const getProductMembers = ({ graphAPI }: RootState) => graphAPI.data.members;

const noRoles: Role[] = [];

export const getProductRoles = ({ graphAPI }: RootState) => graphAPI.data.roles ?? noRoles;

export const getOutgoingNumbers = ({ graphAPI }: RootState) => graphAPI.data.outgoingNumbers;
