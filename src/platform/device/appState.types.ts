export enum TAppState {
  Active = 'active',
  Background = 'background',
  Inactive = 'inactive',
  /** A browser's page is closed or loaded again: what doesn't leave at this moment never will. */
  Leaving = 'leaving',
}
