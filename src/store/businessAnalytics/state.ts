import type { EMissCategory } from '@/server/operations/models';

/** The arguments of one analytics report; the fields beside these are the report's own. */
export interface ReportRequest {
  product_id?: string;
  start_date?: string;
  end_date?: string;
  lines?: string[];
  group_ids?: string[];
  [argument: string]: unknown;
}

export interface BusinessAnalyticsState {
  switcherData: boolean;
  switcherUnique: boolean;
  /** The last report asked for. */
  state: ReportRequest;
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
