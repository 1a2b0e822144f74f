import { type CallRecTariff, ICallRecTariffMode } from '@/server/operations/models';

/** Whether call recording is worth an offer, as far as the exchange's recording tariffs tell. */
export function isNeedRecUpSale(tariffs?: readonly CallRecTariff[] | null): boolean {
  const byMinute = tariffs?.find(({ mode }) => mode === ICallRecTariffMode.standart);
  const unlimited = tariffs?.find(({ mode }) => mode === ICallRecTariffMode.all);
  return byMinute !== undefined && !byMinute.active && !unlimited?.active;
}
