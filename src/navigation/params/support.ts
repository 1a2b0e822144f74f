/** Requests to the support. */
export interface SupportParams {
  SelectSupportCategory: { onSelect: (chosen: unknown) => void };
}
