import type { Store } from 'redux';
import type { ProductService, SpeechServices } from '@/server/operations/models';
import { IServices } from '@/texts/enums/services';
import type { RootState } from '../state';
import { getCurrentProductInfo } from './selectors';

/** The group limits of the base and the extended plan. */
export const baseLimit = 1;
export const extendedLimit = 5;

type ServiceRecord = Partial<ProductService>;

/** Tells which paid options the selected product has. */
class UpSale {
  private store?: Store<RootState>;

  setStore = (store: Store<RootState>) => {
    this.store = store;
  };

  /** An empty record when the product lacks the service. */
  getService = (code: string): ServiceRecord =>
    getCurrentProductInfo(this.state())?.services?.find((service) => service.code === code) ?? {};

  /** False until the information about the selected product has come. */
  hasInfo = (): boolean => Boolean(getCurrentProductInfo(this.state()));

  getSpeechToTextService = (): SpeechServices =>
    this.state().graphAPI.data.getSpeechToTextServiceState?.speechAnltService ?? {};

  isSubscribed = (service?: ServiceRecord): boolean => Boolean(service?.code) && service?.status !== null;

  private state = (): RootState => {
    if (!this.store) {
      throw new Error('Store do not set in UpsaleService');
    }
    return this.store.getState();
  };
}

export const UpSaleService = new UpSale();

/** Several phones of an employee ring only with the extended plan. */
export const hasExtendedPlan = () => {
  const groups = UpSaleService.getService(IServices.ALLOW_GROUPS);
  return UpSaleService.isSubscribed(groups) && groups.limit_quantity !== baseLimit;
};

/** Employees that the smallest plan allows, in all. */
const SMALL_PLAN_SEATS = 3;

/** Whether a further employee needs a larger plan. Nobody is sent to buy one before his own plan is known. */
export const needsPlanForMore = (employeeCount: number) => {
  const groups = UpSaleService.getService(IServices.ALLOW_GROUPS);
  const seats = UpSaleService.getService(IServices.PROFILE);
  const isSmall =
    !UpSaleService.isSubscribed(groups) ||
    (UpSaleService.isSubscribed(seats) && seats.limit_quantity === SMALL_PLAN_SEATS);
  return UpSaleService.hasInfo() && isSmall && employeeCount >= SMALL_PLAN_SEATS;
};

/** Its one group rings the members' main numbers, one after another or all at once, and announces nothing. */
export const hasOneGroupPlan = () => {
  const groups = UpSaleService.getService(IServices.ALLOW_GROUPS);
  return UpSaleService.isSubscribed(groups) && groups.limit_quantity === baseLimit;
};

const limitOf = (service?: ServiceRecord) => service?.limit_quantity ?? 0;

export const isBaseOrMoreAllowGroup = (service?: ServiceRecord) => limitOf(service) >= baseLimit;
export const isMoreThenBaseAllowGroup = (service?: ServiceRecord) => limitOf(service) > baseLimit;
export const isMoreThenExtendedAllowGroup = (service?: ServiceRecord) => limitOf(service) >= extendedLimit;
export const isMoreExtendedAllowGroup = (service?: ServiceRecord) => limitOf(service) > extendedLimit;
