/** The arguments of one analytics report; the fields beside these are the report's own. */
export interface ReportRequest {
  product_id?: string;
  start_date?: string;
  end_date?: string;
  lines?: string[];
  group_ids?: string[];
  [argument: string]: unknown;
}
