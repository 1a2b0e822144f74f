import type { Store } from 'redux';
import { authAC } from '@/store/actionCreatorIndex';
import { AuthScreenState } from '@/store/auth/state';
import { getAccountId } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import type { Loader } from '../loaders';
import type { AnyAction } from '../requestOptions';
import { isSameRequest } from './askers';
import { takeUp } from './places';
import { isReadingFor, loadersOf } from './runningLoaders';

interface WaitingAction {
  action: AnyAction;
  accountId?: string;
}

/** The token is being renewed already, or a log-off ends all that waits for one. */
const UNDER_WAY = [AuthScreenState.updatingToken, AuthScreenState.logoffing];

/** Keeps what met an expired sign-in, asks once for a new token and sends it all again. */
class ReauthorizationQueue {
  private store?: Store<RootState>;
  private queue: WaitingAction[] = [];
  private padding = false;
  /** Nobody has refused the sign-in: a broken server is all that the renewal under way may help against. */
  isOnlyTried = false;
  private authTokenData?: RootState['auth']['data'];
  /** How often an action was sent again since it last succeeded. */
  private readonly tries = new WeakMap<AnyAction, number>();

  authListener = () => {
    const data = this.auth()?.data;
    if (data === this.authTokenData) return;
    this.authTokenData = data;
    this.padding = false;
    this.isOnlyTried = false;
    this.resolveQueue();
  };

  /** Gives the loaders of what won't be sent again. */
  clearQueue = (): Loader[] => {
    const loaders = this.queue.flatMap(({ action }) => loadersOf(action));
    this.queue = [];
    return loaders;
  };

  isWaiting = (request: AnyAction): boolean =>
    this.queue.some(({ action }) => isSameRequest(action, request));

  /** Lists that a newer request replaces are asked for no more. A change still has to be saved. */
  dropReadings = (loaders: Loader[]) => {
    this.queue = this.queue.filter(({ action }) => !isReadingFor(loaders, action));
  };

  resolveQueue = () => {
    const waiting = this.queue;
    this.clearQueue();
    const accountId = this.accountId();
    for (const { action, accountId: owner } of waiting) {
      if (owner === accountId && !takeUp(action)) this.store?.dispatch(action);
    }
  };

  addAction = (action: AnyAction, isOnlyTried = false) => {
    const auth = this.auth();
    this.queue.push({ action, accountId: this.accountId() });
    const isUnderWay = this.padding || !auth || UNDER_WAY.includes(auth.currentState);
    this.isOnlyTried = isOnlyTried && (this.isOnlyTried || !isUnderWay);
    if (isUnderWay) return;
    this.padding = true;
    this.store?.dispatch(authAC.updateToken(auth));
  };

  /**
   * For what is no action, such as a file: true once there is another sign-in than the refused one. Asks for it
   * unless somebody has done so already.
   */
  renew = async (refusedToken = this.auth()?.data.auth_token): Promise<boolean> => {
    const { store } = this;
    if (!store || !this.canRefresh()) return false;
    const isRenewed = () => {
      const { auth_token } = store.getState().auth.data;
      return Boolean(auth_token) && auth_token !== refusedToken;
    };
    if (isRenewed()) return true;
    this.isOnlyTried = false;
    const isUnderWay = () => UNDER_WAY.includes(store.getState().auth.currentState);
    if (!isUnderWay()) store.dispatch(authAC.updateToken(store.getState().auth));
    await new Promise<void>((resolve) => {
      const check = () => {
        if (isUnderWay()) return;
        unsubscribe();
        resolve();
      };
      const unsubscribe = store.subscribe(check);
      check();
    });
    return isRenewed();
  };

  setStore = (store: Store<RootState>) => {
    this.store = store;
    this.padding = false;
    this.clearQueue();
  };

  /** Without a refresh token nothing can be refreshed, as before and during a sign-up. */
  canRefresh = (): boolean => Boolean(this.auth()?.data.refresh_token);

  /** A server that goes on refusing or stays broken must not be asked without end. */
  mayTryAgain = (action: AnyAction, mostTries: number): boolean => {
    const tries = this.tries.get(action) ?? 0;
    const mayTry = tries < mostTries;
    this.tries.set(action, mayTry ? tries + 1 : 0);
    return mayTry;
  };

  succeeded = (action: AnyAction) => {
    this.tries.delete(action);
  };

  private auth = () => this.store?.getState().auth;
  private accountId = () => this.store && getAccountId(this.store.getState());
}

export const Reauthorization = new ReauthorizationQueue();
