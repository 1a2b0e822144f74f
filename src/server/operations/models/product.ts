/** A paid option of a product; `status` null means that it is not connected. */
export interface ProductService {
  code: string;
  name?: string | null;
  status?: number | null;
  quantity?: number | null;
  quantity_free?: number | null;
  is_primary?: boolean | null;
  not_switch_off?: boolean | null;
  limit_quantity?: number | null;
  service_fee?: number | null;
  service_fee_by_day?: number;
}

export interface ProductInfo {
  id: string;
  calls_history_period_limit_days?: number | null;
  services?: ProductService[] | null;
  two_factor_auth_config?: { account?: { enabled?: boolean | null } | null } | null;
}

/** Product id to its information, beside the id of the product loaded last. */
export interface ProductInfoMap {
  idForSearch?: string;
  [productId: string]: ProductInfo | string | null | undefined;
}

export interface Role {
  id: string;
  name: string;
  desc?: string | null;
  is_paid?: boolean | null;
  is_available?: boolean | null;
}
