import type { Loader } from '@/server/loaders';
import type { ServerData } from '@/server/operations/serverData';
import type { AnyAction, QueryOptions } from '@/server/requestOptions';
import { BaseActionCreator } from '../base/BaseActionCreator';

export enum GraphAPIActions {
  GraphAPISuccess = 'GraphAPISuccess',
  GraphAPIError = 'GraphAPIError',
  LoaderStart = 'LoaderStart',
  LoaderSuccess = 'LoaderSuccess',
  LoaderError = 'LoaderError',
  LoaderClear = 'LoaderClear',
  OptimizationGraphApiStart = 'OptimizationGraphApiStart',
}

export interface LoaderEntry {
  loader?: Loader;
  error?: unknown;
  /** The server may have acted, although its answer is missing. */
  isAnswerLost?: boolean;
  /** Why the server has refused, in its own Russian words. */
  words?: string;
  /** Others still turn this loader: only whoever asked is told how his own request ended. */
  isTurning?: boolean;
  /** What was to be saved stands there already: there is no answer of which to ask whether it accepts. */
  isStored?: boolean;
}

export class GraphAPIActionCreator extends BaseActionCreator {
  graphAPISuccess = (payload: Partial<ServerData> | null) =>
    ({ type: GraphAPIActions.GraphAPISuccess, payload }) as const;
  graphAPIError = (error: unknown, action?: AnyAction) =>
    ({ type: GraphAPIActions.GraphAPIError, payload: { error, action } }) as const;
  loaderStart = (payload?: LoaderEntry | LoaderEntry[]) =>
    ({ type: GraphAPIActions.LoaderStart, payload }) as const;
  loaderSuccess = (payload?: LoaderEntry | LoaderEntry[]) =>
    ({ type: GraphAPIActions.LoaderSuccess, payload }) as const;
  loaderError = (payload?: LoaderEntry | LoaderEntry[]) =>
    ({ type: GraphAPIActions.LoaderError, payload }) as const;
  loaderClear = (payload: Loader) => ({ type: GraphAPIActions.LoaderClear, payload }) as const;
  optimizationGraphAPIStart = (payload: QueryOptions[]) =>
    ({ type: GraphAPIActions.OptimizationGraphApiStart, payload }) as const;
}

export const graphAPIAC = new GraphAPIActionCreator();
