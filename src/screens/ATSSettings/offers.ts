import { IBlackWhiteListActive } from '@/server/operations/models';
import {
  getAccount,
  getBlackWhiteListActive,
  getHasService,
  getPlanInfo,
  getTariffInfo,
} from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { IServices } from '@/texts/enums/services';

/** A company without funds can change nothing that costs money. */
const hasFunds = (state: RootState) => {
  const account = getAccount(state);
  return Boolean(account && !account.isInsufficientFunds);
};

/** Where the white list is on instead, the black one has no say. */
export const getIsBlackListOffered = (state: RootState) =>
  hasFunds(state) &&
  (!getHasService(state, IServices.BW_LIST) ||
    getBlackWhiteListActive(state) === IBlackWhiteListActive.black);

export const getIsPlanOffered = (state: RootState) =>
  hasFunds(state) && Boolean(getPlanInfo(state)?.can_show_plan);

export const getIsTariffOffered = (state: RootState) =>
  hasFunds(state) && Boolean(getTariffInfo(state)?.can_show_tariff);

export const getTariffName = (state: RootState) => {
  const tariffInfo = getTariffInfo(state);
  const current = tariffInfo?.available_tariffs?.find(({ tariff_id }) => tariff_id === tariffInfo.tariff_id);
  return current?.tariff_name ?? undefined;
};
