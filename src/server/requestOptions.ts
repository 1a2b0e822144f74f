import type { PickedFile } from '@/platform/files/filePickers.types';
import type { RootState } from '@/store/state';
import type { Loader } from './loaders';

/** An action as the pipeline passes it on, without knowing its concern. */
export type AnyAction = {
  type: string;
  // biome-ignore lint/suspicious/noExplicitAny: the payload's type belongs to the concern that made the action
  payload?: any;
};

/** The `data` member of an answer: one member for each root field of the document. */
// biome-ignore lint/suspicious/noExplicitAny: what a root field holds is judged by the record's own contract
export type AnswerData = Record<string, any>;

export interface ContractError {
  message: string;
  path: string;
}

/** Judges a result before it is stored; nothing means that it is as agreed with the server. */
export interface ResponseContract {
  validate(value: unknown): ContractError | undefined;
}

/** One ordinary request: what to send, how to judge the answer and what to store. */
export interface QueryOptions {
  query: string;
  /** Names where the answer goes, if the very same is also asked for another place. */
  place?: string;
  resultKey?: string;
  loader?: Loader;
  validationModel?: ResponseContract;
  dataMapperModel?: (data: AnswerData, state: RootState) => Record<string, unknown>;
  dataMapper?: (state: RootState, data: AnswerData) => unknown;
  // biome-ignore lint/suspicious/noExplicitAny: receives whatever this record's own mapper made
  successActionCreator?: (mapped: any) => AnyAction | undefined;
  onSuccessActions?: AnyAction[];
  takeUntil?: string;
  variables?: string;
  files?: PickedFile[];
}

/** One two-step report: ask for it, then poll its result until it is ready. */
export interface CycleOptions {
  hashRequest: string;
  mapperRequest: (answer: AnswerData) => string;
  resultKey: string;
  stateKey: string;
  // biome-ignore lint/suspicious/noExplicitAny: lists of the report's own rows
  dataMapper?: (stored: any, received: any) => unknown;
  extraData?: Record<string, unknown>;
  loader?: Loader;
  takeUntil?: string;
  url?: string;
  /** Tells of the chosen product only: the next choice drops it. */
  ofProduct?: boolean;
}
