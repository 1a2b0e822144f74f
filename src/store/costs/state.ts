export interface CostsState {
  /** The first day of the month whose section is open. */
  openedCost?: string;
}

export const initialCosts: CostsState = { openedCost: undefined };
