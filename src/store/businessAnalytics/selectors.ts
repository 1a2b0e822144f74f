import { dateUnit } from '@/texts/DateUtil';
import type { RootState } from '../state';

export const getBAState = ({ businessAnalytics }: RootState) => businessAnalytics;

/** The period of the analytics screens. */
export const filterScreenPeriod = ({ feature }: RootState) => feature.filterPeriod.period || dateUnit.month;
