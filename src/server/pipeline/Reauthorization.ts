import type { Store } from 'redux';
import { authAC } from '@/store/actionCreatorIndex';
import type { RootState } from '@/store/state';
import type { AnyAction } from '../requestOptions';

interface WaitingAction {
  action: AnyAction;
  accountId: unknown;
}

/** Keeps what met an expired sign-in, asks once for a new token and sends it all again. */
class ReauthorizationQueue {
  private store?: Store<RootState>;
  private queue: WaitingAction[] = [];
  private padding = false;
  private authTokenData?: RootState['auth']['data'];
  /** Actions sent again because the server broke down, until they succeed. */
  private readonly secondTries = new WeakSet<AnyAction>();

  authListener = () => {
    const data = this.auth()?.data;
    if (data === this.authTokenData) return;
    this.authTokenData = data;
    this.padding = false;
    this.resolveQueue();
  };

  clearQueue = () => {
    this.queue = [];
  };

  resolveQueue = () => {
    const waiting = this.queue;
    this.clearQueue();
    const accountId = this.auth()?.data.account_id;
    for (const { action, accountId: owner } of waiting) {
      if (owner === accountId) this.store?.dispatch(action);
    }
  };

  addAction = (action: AnyAction) => {
    const auth = this.auth();
    this.queue.push({ action, accountId: auth?.data.account_id });
    if (this.padding || !auth) return;
    this.padding = true;
    this.store?.dispatch(authAC.updateToken(auth));
  };

  setStore = (store: Store<RootState>) => {
    this.store = store;
    this.padding = false;
    this.clearQueue();
  };

  /** Without a refresh token nothing can be refreshed, as before and during a sign-up. */
  canRefresh = (): boolean => Boolean(this.auth()?.data.refresh_token);

  /** True once per action: a server that stays broken must not be asked without end. */
  takeSecondTry = (action: AnyAction): boolean => {
    if (this.secondTries.delete(action)) return false;
    this.secondTries.add(action);
    return true;
  };

  succeeded = (action: AnyAction) => {
    this.secondTries.delete(action);
  };

  private auth = () => this.store?.getState().auth;
}

export const Reauthorization = new ReauthorizationQueue();
