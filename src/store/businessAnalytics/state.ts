import type { AnalyticsRequest, EMissCategory } from '@/server/operations/models';

export interface BusinessAnalyticsState {
  switcherData: boolean;
  switcherUnique: boolean;
  /** The last report asked for. */
  state: Partial<AnalyticsRequest>;
  miss_category?: { miss_category: EMissCategory };
  /** What the service was last switched to, before the server answered. */
  BAStatus?: boolean;
}

export const initialBusinessAnalytics: BusinessAnalyticsState = {
  switcherData: true,
  switcherUnique: true,
  state: {},
  miss_category: undefined,
};
