/** Requests to the support. */
export interface SupportParams {
  SelectSupportCategory: { onSelect: (chosen: unknown) => void };
  /** The number is the one shown to the user. */
  SupportRequest: { id: string; number?: string | null };
}
