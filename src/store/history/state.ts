import type { Loader } from '@/server/loaders';

/** What the callback form starts with. */
export interface CallbackDefaults {
  phoneCallbackTo?: string | null;
  checkedSaveCallbackTo: boolean;
}

/** The one call that a push opened. */
export interface HistoryPreview {
  productId: string;
  contextId: string;
  loader: Loader;
  takeUntil: string;
}
