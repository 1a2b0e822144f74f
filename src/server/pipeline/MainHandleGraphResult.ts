import type { StateObservable } from 'redux-observable';
import { concat, from, mergeMap, type Observable, of } from 'rxjs';
import { graphAPIAC } from '@/store/actionCreatorIndex';
import { GraphAPIActions } from '@/store/actionTypeIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import type { GraphAnswer } from '../graphql/RxGraphAPI';
import { isMutation, rootFieldOf } from '../operations/document';
import type { AnyAction, QueryOptions } from '../requestOptions';
import type { GraphRequestOptionsHelper } from './GraphRequestOptionsHelper';
import { requestFailure } from './requestFailure';
import {
  type AbstractGraphAPIResponseHandler,
  CheckGraphAPIResponseErrors,
  MapToStoreGraphAPIResponse,
  recordError,
  ValidateGraphAPIResponse,
} from './responseChain';

/** Turns the answer to one document into the actions of every record that it carried. */
export class MainHandleGraphResult {
  private static instance?: MainHandleGraphResult;
  private readonly chain: AbstractGraphAPIResponseHandler = new CheckGraphAPIResponseErrors();

  constructor() {
    this.chain.setNext(new ValidateGraphAPIResponse()).setNext(new MapToStoreGraphAPIResponse());
  }

  static getInstance(): MainHandleGraphResult {
    MainHandleGraphResult.instance ??= new MainHandleGraphResult();
    return MainHandleGraphResult.instance;
  }

  handleGraphApiResult = (
    answer: GraphAnswer,
    { options }: GraphRequestOptionsHelper,
    state$: StateObservable<RootState>,
  ): Observable<AnyAction> => {
    const handled = options.map((record) =>
      isUnanswered(answer, record)
        ? recordError(record, texts.api.mainError, { isAnswerLost: true })
        : this.chain.handle(answer.data, record, state$),
    );
    const lists$ = handled.every(Array.isArray) ? of(handled) : from(Promise.all(handled));
    return lists$.pipe(mergeMap((lists) => inOrder(lists.flat(), answer.errors)));
  };

  catchError = (error: unknown, { loaders }: GraphRequestOptionsHelper, action: AnyAction) =>
    requestFailure(
      error,
      action,
      loaders.map(({ loader }) => loader),
    );
}

/** The server gave errors in place of what this record asked for. Of a change every part must have been made. */
export function isUnanswered({ data, errors }: GraphAnswer, { query }: QueryOptions): boolean {
  if (!data) return true;
  const needed = [rootFieldOf(query), ...(isMutation(query) ? Object.keys(data) : [])];
  return Boolean(errors?.length) && needed.some((name) => (data[name] ?? null) === null);
}

/** The data first and as one, then the finished loaders as one, then everything that follows from them. */
function inOrder(actions: AnyAction[], errors: GraphAnswer['errors']): Observable<AnyAction> {
  const payloads = (type: string) =>
    actions.filter((action) => action.type === type).map(({ payload }) => payload);
  const others = actions.filter(
    ({ type }) => type !== GraphAPIActions.GraphAPISuccess && type !== GraphAPIActions.LoaderSuccess,
  );
  return concat(
    of(graphAPIAC.graphAPISuccess(Object.assign({}, ...payloads(GraphAPIActions.GraphAPISuccess)))),
    of(graphAPIAC.loaderSuccess(payloads(GraphAPIActions.LoaderSuccess))),
    errors?.length ? of(graphAPIAC.graphAPIError(JSON.stringify(errors))) : [],
    others,
  );
}
