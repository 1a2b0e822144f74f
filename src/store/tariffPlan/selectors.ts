import { TariffChangeResultType } from '@/texts/enums/screenModes';
import type { RootState } from '../state';

export const getCurrentTariffPlan = ({ graphAPI }: RootState) => graphAPI.data.currentTariffPlan;

export const getTariffInfo = ({ graphAPI }: RootState) => graphAPI.data.tariffInfo;

/** Why the exchange can't change its tariff for calls now; nothing if it can. */
export const getTariffRefusal = (state: RootState) => {
  const info = getTariffInfo(state);
  if (info?.tariff_has_already_changed) return TariffChangeResultType.monthly;
  return info?.can_switch_tariff ? undefined : TariffChangeResultType.denied;
};

export const getPlanInfo = ({ graphAPI }: RootState) => graphAPI.data.planInfo;
