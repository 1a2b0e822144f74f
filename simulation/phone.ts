/*
 * Runs the application's real store and does by itself what the first screens would do. `install`
 * and `restart` both end in `start`, which takes over navigation and then either resumes the
 * stored sign-in or goes to the login. From there `navigate` turns navigation into `place`, and
 * `draw` compares each new state with the last one and asks for what the screens need. The store
 * belongs to the object, so a new process needs a new `Phone`.
 */
import { startUp } from '@/app/startUp';
import { NavigationService } from '@/navigation/NavigationService';
import type { NavigationOperation } from '@/navigation/nextState';
import { PushNotificationService } from '@/navigation/PushNotificationService';
import { ILoaderName, Loader } from '@/server/loaders';
import { ErrorHandler } from '@/server/pipeline';
import type { AnyAction } from '@/server/requestOptions';
import { ConfigService } from '@/services/ConfigService';
import { LocalStore } from '@/services/LocalStore';
import { accountAC, authAC, callsAC, IVRAC } from '@/store/actionCreatorIndex';
import { clearData } from '@/store/auth/clearData';
import { readSignIn } from '@/store/auth/readSignIn';
import { SuccessAuthState } from '@/store/auth/state';
import { readCallsCard } from '@/store/history/cards';
import { type AppStore, configureStore } from '@/store/root/configureStore';
import { getAccount, getCurrentProductInfo, getProduct } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { dateUnit } from '@/texts/DateUtil';
import { clock } from './clock';
import { openDialogs } from './dialogs';

export type Place = 'start' | 'welcome' | 'code' | 'tabs';

/** The application without its pictures: the real store, and what the first screens do by themselves. */
export class Phone {
  place: Place = 'start';
  /**
   * Does nothing until the code screen brings its own `onSkip`.
   */
  skipCode = () => {};
  private readonly store: AppStore = configureStore();
  private seen: Partial<RootState> = {};

  getState = () => this.store.getState();
  dispatch = (action: AnyAction) => this.store.dispatch(action);
  subscribe = (listener: () => void) => this.store.subscribe(listener);

  /** The first start on this phone. */
  async install() {
    ConfigService.setStore(this.store);
    clearData();
    // Emptied before `start`, which would otherwise resume a sign-in it finds stored.
    await Promise.all(Object.values(LocalStore.names).map(LocalStore.removeData));
    await this.start();
  }

  /** A new process has nothing but what is stored; whatever the one before waited for never comes. */
  async restart() {
    clock.startAt(clock.now());
    // The queue and the push service are shared and outlive the old `Phone`, so they are cleared
    // by hand.
    ErrorHandler.networkErrorsQueue.clear();
    PushNotificationService.getInstance().destroy();
    await this.start();
  }

  private async start() {
    // Emptied in place, because other modules hold the same array.
    openDialogs.length = 0;
    await startUp(this.store);
    NavigationService.setContainer({ dispatch: this.navigate });
    // Subscribed after `navigate` is in place, since `draw` navigates, and before the sign-in,
    // whose outcome it has to see.
    this.store.subscribe(this.draw);
    const signIn = await readSignIn();
    if (signIn) this.dispatch(authAC.initToken(signIn));
    else NavigationService.goToLogin();
  }

  private navigate = (operation: NavigationOperation) => {
    if (operation.type === 'reset') {
      const { params } = operation.routes[0];
      this.place = 'code';
      this.skipCode = (params as { onSkip: () => void }).onSkip;
    }
    if (operation.type !== 'navigate') return;
    if (operation.name === 'Welcome') this.place = 'welcome';
    if (operation.name.startsWith('innerStack') && this.place !== 'tabs') {
      // Set before `refresh`, whose dispatches run `draw`, and that asks for nothing outside the
      // tabs. The check above keeps later screens from refreshing again.
      this.place = 'tabs';
      this.refresh();
    }
  };

  /** What the home screen asks for when it opens and when it is pulled down. */
  refresh = () => {
    this.dispatch(accountAC.receiveAccountStart());
    this.dispatch(accountAC.getBannerStart(new Loader(ILoaderName.getBanner)));
  };

  private draw = () => {
    const state = this.getState();
    // Compares by identity; in the first run nothing has been seen, and all counts as new.
    const isNew = <T>(select: (of: RootState) => T) =>
      !this.seen.auth || select(state) !== select(this.seen as RootState);
    const changed = { auth: isNew(({ auth }) => auth.currentState), account: isNew(getAccount) };
    const isProductNew = isNew(getProduct);
    const isInfoNew = isNew(getCurrentProductInfo);
    // Replaced after all comparisons but before any dispatch: a dispatch runs `draw` again from
    // within, and with the old state it would find the same changes without end.
    this.seen = state;

    if (this.place === 'start' && changed.auth && state.auth.currentState in SuccessAuthState) {
      NavigationService.goToMainScreen();
    }
    if (this.place === 'start' && changed.auth && state.auth.updateTokenError) NavigationService.goToLogin();
    if (this.place !== 'tabs') return;
    if (changed.account && getAccount(state)) PushNotificationService.getInstance().init();
    if (isProductNew) this.showProduct();
    if (isInfoNew) this.showCards();
  };

  private showCards() {
    // Read anew, because what `draw` dispatched just before may have changed the state.
    const info = getCurrentProductInfo(this.getState());
    if (!info) return;
    this.dispatch(readCallsCard());
    this.dispatch(IVRAC.getFwdSchemas(String(info.id)));
  }

  private showProduct() {
    if (getProduct(this.getState())) this.dispatch(callsAC.setFilter({ period: dateUnit.day }));
  }
}
