import type { Dayjs } from 'dayjs';
import type { IAccountStatus } from '@/texts/enumIndex';

/** One telephone exchange of the account. */
export interface Product {
  id: string;
  name: string;
  status: string;
  brand: string;
  block_reason?: string | null;
  /** "YYYY-MM-DD" */
  create_date?: string | null;
  limit_quantity_fwd_schemas?: number | null;
  count_members?: number | null;
}

export interface PromisedPayment {
  is_available: boolean;
  is_already_issued: boolean;
  date?: Dayjs;
  sum?: number | null;
}

export interface Account {
  control: string;
  status: IAccountStatus;
  balance: number;
  prev_expense: number;
  current_expense: number;
  block_reason?: string | null;
  products: Product[];
  isFrozen: boolean;
  isCanceled: boolean;
  isInsufficientFunds: boolean;
  /** Whom the payment gateway pays. */
  payMaster?: { merchant_id: string };
  /** The finance lists stop at the first month that begins before this day. */
  maxSearchDate: Dayjs;
  promised_payment: PromisedPayment;
}

export interface Banner {
  id?: string | null;
  url?: string | null;
  route?: string | null;
  imageUrl?: string | null;
  text1?: string | null;
  text2?: string | null;
  color1?: string | null;
  color2?: string | null;
}

/** Space figures are megabytes. */
export interface CloudStorageInfo {
  status: number;
  extra_1GB_fee?: number | null;
  extra_5GB_fee?: number | null;
  available_space: number;
  occupied_space: number;
  allSpace: number;
  criticalSpace: boolean;
  insufficientSpace: boolean;
}

export enum ECloudStorageExtraSpace {
  EXTRA_1_GB = 'EXTRA_1_GB',
  EXTRA_5_GB = 'EXTRA_5_GB',
}

/** What a customer asks the operator's sales for. */
export enum EBpmRequestTypes {
  call_center = 'call_center',
  call_tracking = 'call_tracking',
  integrations = 'integrations',
}

export interface Permission {
  code: string;
  params?: string | null;
}

/** The signed-in user's own record. */
export interface Abonent {
  id: string;
  type: string;
  name: string;
  active: boolean;
  product_id: string;
  product?: { status: string } | null;
  permissions?: Permission[] | null;
  is_system: boolean;
}
