/*
 * Describes the plan and the calls tariff in use together with the ones that can replace them. The
 * flags tell whether each may be shown or, for the tariff, switched.
 */
import type { ResultStatus } from './common';

export interface CurrentTariffPlan {
  product_id: string;
  plan_id: string;
  status: ResultStatus;
  details?: string[];
}

export interface Tariff {
  tariff_id?: string | null;
  tariff_name?: string | null;
  /**
   * The three sums of a tariff are required numbers, while those of a Plan may be null or missing;
   * arithmetic on a plan needs a check first.
   */
  calls_cost: number;
  switch_cost: number;
  subscribe_fee: number;
}

export interface TariffInfo {
  /** The calls tariff in use. */
  tariff_id?: string | null;
  can_show_tariff: boolean;
  can_switch_tariff: boolean;
  tariff_has_already_changed: boolean;
  available_tariffs?: Tariff[];
}

export interface Plan {
  plan_id: string;
  plan_name: string;
  icon_name?: string | null;
  abonent_fee?: number | null;
  members_count?: number | null;
  additional_member_cost?: number | null;
  communication_channels_count?: number | null;
  switch_additional_services_cost?: number | null;
  switch_cost?: number | null;
  calls_unlimited_cost?: number | null;
  /** Why the plan can't be chosen now; none when it can. */
  reasons?: string[] | null;
  unblocking_reasons?: string[] | null;
}

export interface PlanInfo {
  /** The plan in use. */
  plan_id?: string | null;
  plan_name: string;
  abonent_fee: number;
  can_show_plan: boolean;
  available_plans?: Plan[] | null;
}
