/** Empty keys switch their services off. */
export interface ServiceKeys {
  analytics: string;
  push: string;
}
