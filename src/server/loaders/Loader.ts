import type { ILoaderName } from './ILoaderName';

export interface LoaderDetails {
  onDate?: string | number;
  contextId?: string | number;
  schemeId?: string | number;
  didPrefix?: string | number;
}

const KEY_DETAILS = ['onDate', 'contextId', 'schemeId', 'didPrefix'] as const;

/** The named progress slot of one request. Two loaders with the same key are the same slot. */
export class Loader {
  readonly key: string;

  constructor(
    readonly name: ILoaderName,
    readonly details?: LoaderDetails,
  ) {
    const detail = KEY_DETAILS.find((field) => details?.[field]);
    this.key = detail ? `${name}_${detail}:${details?.[detail]}` : name;
  }
}
