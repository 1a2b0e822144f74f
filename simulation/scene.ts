import type { ILoaderName, Loader } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import type { RootState } from '@/store/state';
import type { Account } from '../operator/account';
import type { ProductState } from '../operator/model';
import type { Random } from '../operator/random';

/** What everybody can write. */
export interface Paper {
  /** Makes what this press makes different from all else. */
  mark: number;
  /** Now and then one that the operator refuses. */
  name: string;
}

/** What a user has before him when he presses something. */
export interface Scene extends Paper {
  state: RootState;
  productId: string;
  /** The same company and exchange as the operator holds them. */
  account: Account;
  product: ProductState;
  random: Random;
  /** Enters a card on the payment gateway's page, which returns with a code. */
  enterCard: (cardNum: string) => string;
}

export interface Operation<Before = Scene> {
  /** The operator's name of it. */
  name: string;
  /** No action: there is nothing to press here. */
  press: (before: Before, loader: Loader) => AnyAction | undefined;
  /** Tells the user how it went. */
  loader: ILoaderName;
  /** Must never happen twice, because it spends money, creates something or disturbs people. */
  isOnce?: boolean;
  /** Several presses go out as one request, so that none can be told by its own; `mirrors` compares what came of them. */
  isMerged?: boolean;
  /** Its loader ends well with any answer: its screen looks for a refusal in the answer itself. */
  isJudged?: boolean;
  /** What its screen reads again after the answer, beside what the store's table of stale things says. */
  readAgain?: (productId: string, state: RootState) => AnyAction | readonly AnyAction[];
}

export const change = <Before = Scene>(
  name: string,
  loader: ILoaderName,
  press: Operation<Before>['press'],
  readAgain?: Operation['readAgain'],
): Operation<Before> => ({ name, press, loader, readAgain });

export const once = <Before = Scene>(...given: Parameters<typeof change<Before>>): Operation<Before> => ({
  ...change(...given),
  isOnce: true,
});

export const merged = <Before = Scene>(...given: Parameters<typeof change<Before>>): Operation<Before> => ({
  ...change(...given),
  isMerged: true,
});

export const judged = (operation: Operation): Operation => ({ ...operation, isJudged: true });
