/*
 * Turns one record's answer into the actions that tell the store about it. The handlers form a
 * chain: one looks for errors in the result, one applies the record's own validation, and one maps
 * the data and adds the success actions. A step that finds a fault returns a loader error and the
 * later steps never run. The order is set by whoever links them with setNext.
 */
import type { StateObservable } from 'redux-observable';
import { graphAPIAC } from '@/store/actionCreatorIndex';
import type { LoaderEntry } from '@/store/graphAPI/actions';
import type { RootState } from '@/store/state';
import type { AnswerData, AnyAction, QueryOptions } from '../requestOptions';
import { readableError } from './requestFailure';
import {
  checkGraphApiErrorByResultKey,
  getGraphApiErrorTextByResultKey,
  getRefusalWords,
} from './resultCheck';

/**
 * A promise only when the mapper is asynchronous; callers have to cope with both.
 */
export type ResponseActions = AnyAction[] | Promise<AnyAction[]>;

/**
 * A record without a loader yields an empty list, so its failure is not told here.
 */
export const recordError = (
  { loader }: QueryOptions,
  error: unknown,
  more?: Pick<LoaderEntry, 'isAnswerLost' | 'words'>,
): AnyAction[] => (loader ? [graphAPIAC.loaderError({ loader, error, ...more })] : []);

/** One step between an answer and the store. A step ends the road or passes the answer on. */
export abstract class AbstractGraphAPIResponseHandler {
  private nextHandler?: AbstractGraphAPIResponseHandler;

  /**
   * Returns the handler it was given, not itself: a.setNext(b).setNext(c) links a to b and b to c.
   * The caller has to keep a, where the road begins.
   */
  setNext<T extends AbstractGraphAPIResponseHandler>(handler: T): T {
    this.nextHandler = handler;
    return handler;
  }

  handle(data: AnswerData, options: QueryOptions, state$: StateObservable<RootState>): ResponseActions {
    // With no step left the answer ends in an empty list, not in an error.
    return this.nextHandler?.handle(data, options, state$) ?? [];
  }
}

export class CheckGraphAPIResponseErrors extends AbstractGraphAPIResponseHandler {
  override handle(data: AnswerData, options: QueryOptions, state$: StateObservable<RootState>) {
    return checkGraphApiErrorByResultKey(data, options)
      ? recordError(options, getGraphApiErrorTextByResultKey(data, options), {
          words: getRefusalWords(data, options),
        })
      : super.handle(data, options, state$);
  }
}

export class ValidateGraphAPIResponse extends AbstractGraphAPIResponseHandler {
  override handle(data: AnswerData, options: QueryOptions, state$: StateObservable<RootState>) {
    const { resultKey, validationModel } = options;
    // The model sees the record's own result, or the whole data when there is no result key or the
    // result is empty.
    const error = validationModel?.validate((resultKey && data[resultKey]) || data);
    return error ? recordError(options, error) : super.handle(data, options, state$);
  }
}

/**
 * Maps the answer at once: the next answer may add to the same record, so this one has to be in the store before.
 */
export class MapToStoreGraphAPIResponse extends AbstractGraphAPIResponseHandler {
  override handle(data: AnswerData, options: QueryOptions, state$: StateObservable<RootState>) {
    const failed = (error: unknown) =>
      recordError(options, readableError(error), { words: getRefusalWords(data, options) });
    // The try catches what a synchronous mapper throws, the catch on the promise what an
    // asynchronous one rejects with. Either way the loader ends in error instead of turning on.
    try {
      const stored = toStoredData(data, options, state$.value);
      return stored instanceof Promise
        ? stored.then((mapped) => toActions(mapped, options)).catch(failed)
        : toActions(stored, options);
    } catch (error) {
      return failed(error);
    }
  }
}

function toActions(
  mapped: unknown,
  { loader, successActionCreator, onSuccessActions = [] }: QueryOptions,
): AnyAction[] {
  const successAction = successActionCreator?.(mapped);
  // The data comes first, so that whatever reacts to the later actions finds it in the store.
  return [
    graphAPIAC.graphAPISuccess(mapped as AnswerData),
    ...(successAction ? [successAction] : []),
    ...(loader ? [graphAPIAC.loaderSuccess({ loader })] : []),
    ...onSuccessActions,
  ];
}

/** What an answer becomes in the store. */
export function toStoredData(
  data: AnswerData,
  { resultKey, dataMapper, dataMapperModel }: QueryOptions,
  state: RootState,
): unknown {
  // A mapping model takes precedence, and dataMapper is then not called. An empty model gives an
  // empty record, which is how an overtaken answer ends its loader without storing anything.
  if (dataMapperModel) return resolveModel(dataMapperModel(data, state), data, state);
  // A mapper that returns nothing falls back to the raw result. For { save: { status: 1000 } }
  // with the key save, that is { status: 1000 }.
  const orData = (mapped: unknown): unknown => mapped || (resultKey && data[resultKey]) || data;
  const mapped = dataMapper?.(state, data);
  return mapped instanceof Promise ? mapped.then(orData) : orData(mapped);
}

/** Functions of a mapping model become their results, records are walked, all else is taken over. */
function resolveModel(model: AnswerData, data: AnswerData, state: RootState): AnswerData {
  return Object.fromEntries(
    Object.entries(model).map(([key, value]) => {
      if (typeof value === 'function') return [key, value(data, state)];
      return [key, isPlainRecord(value) ? resolveModel(value, data, state) : value];
    }),
  );
}

/**
 * Arrays, dates and class instances have another prototype, so they are taken over whole and not
 * walked.
 */
const isPlainRecord = (value: unknown): value is AnswerData =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;
