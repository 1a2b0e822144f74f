import type { RootState } from '../state';

export const getCurrentTariffPlan = ({ graphAPI }: RootState) => graphAPI.data.currentTariffPlan;

export const getTariffInfo = ({ graphAPI }: RootState) => graphAPI.data.tariffInfo;

export const getPlanInfo = ({ graphAPI }: RootState) => graphAPI.data.planInfo;
