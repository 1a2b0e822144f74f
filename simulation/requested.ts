import { StateObservable } from 'redux-observable';
import { NEVER, Subject } from 'rxjs';
import RxGraphAPI from '@/server/graphql/RxGraphAPI';
import { isMutation } from '@/server/operations/document';
import type { AnyAction } from '@/server/requestOptions';
import { rootEpic } from '@/store/root/rootEpic';
import type { RootState } from '@/store/state';
import { mutations } from '../operator/resolvers';
import { inOneLine } from './network';

/**
 * The request that a press asks for, as the application sends it when nothing stands in its way. None if something
 * else has to be asked first or if the application waits for further presses.
 */
export function findRequest(operation: string, action: AnyAction, state: RootState): string[] | undefined {
  const { queryAnswer } = RxGraphAPI;
  let request: string[] | undefined;
  RxGraphAPI.queryAnswer = (document, variables = '') => {
    // What is read before a change may have the same name.
    const isOwn = isMutation(document) === operation in mutations;
    if (isOwn && new RegExp(`\\b${operation}\\b`).test(document)) {
      request ??= [document, variables].map(inOneLine);
    }
    return NEVER;
  };
  const action$ = new Subject<AnyAction>();
  const run = rootEpic(action$, new StateObservable(NEVER, state)).subscribe();
  // The pipeline knows actions by their identity: this one is tried out and forgotten.
  action$.next({ ...action });
  run.unsubscribe();
  RxGraphAPI.queryAnswer = queryAnswer;
  return request;
}
