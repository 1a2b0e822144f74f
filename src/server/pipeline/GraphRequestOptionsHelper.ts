import type { PickedFile } from '@/platform/files/filePickers.types';
import type { Loader } from '../loaders';
import { mergeDocuments } from '../operations/document';
import type { QueryOptions } from '../requestOptions';

/** What a runner was given, in one form: a single record and a list of them become the same. */
export class GraphRequestOptionsHelper {
  readonly options: QueryOptions[];
  readonly loaders: { loader: Loader }[];
  readonly query: string;
  readonly variables?: string;
  readonly files?: PickedFile[];
  readonly takeUntil?: string;
  readonly takeUntilSuccessLoader?: Loader;

  constructor(given: QueryOptions | QueryOptions[]) {
    this.options = Array.isArray(given) ? given : [given];
    this.loaders = this.options.flatMap(({ loader }) => (loader ? [{ loader }] : []));
    if (Array.isArray(given)) {
      this.query = mergeDocuments(given.map(({ query }) => query));
    } else {
      this.query = given.query;
      this.variables = given.variables;
      this.files = given.files;
    }
    const [only, ...others] = this.options;
    if (only?.takeUntil && only.loader && others.length === 0) {
      this.takeUntil = only.takeUntil;
      this.takeUntilSuccessLoader = only.loader;
    }
  }
}
