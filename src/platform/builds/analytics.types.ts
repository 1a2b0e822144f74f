export type AnalyticsProperties = Record<string, unknown>;

/** The product-analytics service. Nothing waits for it, and its failures stay its own. */
export interface Analytics {
  /** Without a key nothing is ever sent. */
  initializeApiKey: (key: string) => void;
  logEventWithProperties: (event: AnalyticsProperties & { name: string }) => void;
  /** Sends the properties once they tell whose they are. */
  setUserProperties: (properties: AnalyticsProperties & { account_id?: unknown }) => void;
}
