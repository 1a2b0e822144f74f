/*
 * Plays one user at random, a move at a time, and records what the application tells him of the
 * changes he presses. `act` picks a move that fits the screen, with dialogs and the connection's
 * cover first. `press` stores a `Press` with the state before it, and `watch`, called when the
 * store changes, later fills in how it ended. The phone is replaced on a restart while the records
 * live on. `install` has to come before `act`, because it subscribes `watch` and starts the phone.
 */
import { NavigationService } from '@/navigation/NavigationService';
import { TAppState } from '@/platform/device/appState';
import { Loader, RequestState } from '@/server/loaders';
import type { Group } from '@/server/operations/models';
import type { AnyAction } from '@/server/requestOptions';
import { AppStateService } from '@/services/AppStateService';
import { appAC, authAC, productAC } from '@/store/actionCreatorIndex';
import { readSignIn } from '@/store/auth/readSignIn';
import { AuthScreenState } from '@/store/auth/state';
import type { LoaderState } from '@/store/graphAPI/state';
import { getIsLoggingOff, getLoaders, getProductId, getProducts } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import type { Operator } from '../operator/operator';
import type { Random } from '../operator/random';
import { applications, changes, readLists } from './changes';
import { clock } from './clock';
import { openDialogs } from './dialogs';
import { Phone } from './phone';
import { readings } from './readings';
import { findRequest } from './requested';
import type { Operation, Paper, Scene } from './scene';
import { someOf, type Weather } from './weather';

/** One press of a button that changes something, and what the application told about it. */
export interface Press {
  at: number;
  operation: Pick<Operation, 'name' | 'loader' | 'isOnce' | 'isMerged' | 'isJudged' | 'readAgain'>;
  /** What stands in its own request and in no other. */
  request: string[];
  /** None before a sign-in. */
  account?: string;
  /**
   * Another product may be chosen before the answer comes; `readAgain` still gets this one.
   */
  productId?: string;
  mark: number;
  action: AnyAction;
  shown?: RequestState;
  /** Signed off, or ended the application, before it told anything. */
  isLeft?: boolean;
  /** What the application told before it, which is no answer to it. */
  before: { loader?: LoaderState; answer?: object | null; groups: readonly Group[] };
  isRefused?: boolean;
}

/**
 * Repeats are weights: three of the seven places are `small`, two are `other`.
 */
const LOGINS = ['small', 'small', 'small', 'other', 'other', 'expelled', '2fa'];
/**
 * A login without a number here signs in by name and password only.
 */
const MOBILES: Record<string, string> = { small: '79000000004', other: '79000000005' };
const SMS_CODE = '1234';
const SECOND_CODE = '12345';
const ACCEPTED = 1000;
/** Long enough to stand for nothing else wherever it turns up. */
const FIRST_MARK = 7_100_001;

/**
 * The store keeps an answer under the operation's name. The cast hides this from the compiler, so
 * a misspelt name gives undefined and no error.
 */
const answerTo = ({ graphAPI }: RootState, { name }: Press['operation']) =>
  (graphAPI.data as unknown as Record<string, { status?: number } | null | undefined>)[name];

/** Uses the application as people do: only what can be seen and isn't covered can be pressed. */
export class Person {
  /**
   * Only grows: its length numbers the marks, and taking a press out would give the same mark
   * twice.
   */
  readonly presses: Press[] = [];
  /** When he logged off, or the servers had it so. */
  readonly logOffs: number[] = [];
  private isLoggingOff = false;
  phone = new Phone();
  /**
   * The second step by phone looks up the same number by it.
   */
  private login = 'small';
  private readonly habits: readonly Operation[];
  private readonly interests: typeof readings;
  /** The exchange whose groups are listed behind whatever is open. */
  private listed?: string;

  constructor(
    private readonly operator: Operator,
    private readonly weather: Weather,
    private readonly random: Random,
    private readonly tell: (what: string) => void,
    /** What he changes beside all else. */
    wanted: readonly string[],
  ) {
    const costly = changes.filter(({ isOnce }) => isOnce);
    const own = changes.filter(({ name }) => wanted.includes(name));
    // Seven in all, or five if nothing is wanted: `own.length && 2` is then 0, so nothing is
    // picked from an empty list. An operation can be drawn more than once and is then pressed more
    // often.
    this.habits = [
      ...someOf(changes, 3, random),
      ...someOf(costly, 2, random),
      ...someOf(own, own.length && 2, random),
    ];
    this.interests = someOf(readings, 4, random);
  }

  async install() {
    this.phone.subscribe(this.watch);
    await this.phone.install();
  }

  async act() {
    const { place } = this.phone;
    const { auth } = this.phone.getState();
    // At most one thing happens in a turn: `||` stops at the first helper that found something in
    // the way, and during a log-off nothing is pressed.
    if (this.random.chance(0.01)) await this.restart();
    else if (this.answerDialogs() || this.pressRetry() || auth.currentState === AuthScreenState.logoffing)
      return;
    else if (place === 'welcome') this.begin();
    else if (place === 'code') this.phone.skipCode();
    else if (place === 'tabs') this.use();
  }

  /** The connection's cover hides all else. True while it is there. */
  pressRetry(): boolean {
    const { dispatch } = this.phone;
    const { auth, app } = this.phone.getState();
    const { currentState, checkTokenError, updateTokenError } = auth;
    if (checkTokenError || updateTokenError) {
      const isBusy = [AuthScreenState.checkingToken, AuthScreenState.updatingToken].includes(currentState);
      // An attempt is already under way: the cover is there, but there is nothing to press.
      if (isBusy) return true;
      this.tell('presses retry');
      if (checkTokenError) this.checkAgain();
      else dispatch(authAC.updateToken(auth));
      return true;
    }
    if (app.internet) return false;
    // While a retry runs it isn't started again, yet the result stays true, because it tells of
    // the cover and not of a press.
    if (app.internetRetryState !== RequestState.in_progress) {
      this.tell('presses retry');
      dispatch(appAC.networkErrorsRetryStart());
    }
    return true;
  }

  /** Nothing before a product is chosen. */
  scene(): Scene | undefined {
    const state = this.phone.getState();
    const productId = getProductId(state);
    const { account_id: accountId } = state.auth.data;
    if (!productId || !accountId) return undefined;
    const account = this.operator.account(String(accountId));
    const product = account.product(productId);
    const enterCard = (cardNum: string) => this.operator.enterCard(cardNum);
    // `paper` draws from the random source, so one more call of `scene` changes the rest of a
    // seed's story.
    return { state, productId, account, product, random: this.random, enterCard, ...this.paper() };
  }

  private async checkAgain() {
    const signIn = await readSignIn();
    if (signIn) {
      this.phone.dispatch(authAC.initToken(signIn));
      return;
    }
    this.phone.dispatch(authAC.logoffSuccess());
    NavigationService.goToLogin();
  }

  /** The system ends the application at any moment. */
  private async restart() {
    this.tell('ends the application and opens it again');
    // The new store knows nothing of these presses. Left open, an application for an account would
    // keep `begin` waiting for its answer.
    for (const press of this.presses) press.isLeft ||= !press.shown;
    this.phone = new Phone();
    this.phone.subscribe(this.watch);
    await this.phone.restart();
  }

  private answerDialogs(): boolean {
    // The newest dialog goes before any alert, and its first button is pressed. It is taken off
    // the list here, while an alert is left to its button. The turn is spent even if there is no
    // button.
    const dialog = openDialogs.pop();
    const [alert] = this.phone.getState().alert.alerts;
    if (dialog) dialog.buttons?.[0]?.onPress?.();
    else alert?.buttons?.[0]?.onPress?.();
    return Boolean(dialog ?? alert);
  }

  private begin() {
    const { currentState, data, step1, step2 } = this.phone.getState().auth;
    const { dispatch } = this.phone;
    const isBusy =
      [AuthScreenState.authorising, AuthScreenState.authorised].includes(currentState) ||
      [step1, step2].some((step) => step.currentState === RequestState.in_progress) ||
      // Whoever applies for an account waits for the answer.
      this.presses.some(({ account, shown, isLeft }) => !account && !shown && !isLeft);
    if (isBusy) return;
    // A token while nobody is authorised yet means that the second code is still to come, so this
    // is asked before any other way in.
    if (data.token) {
      this.tell('types the second code');
      dispatch(authAC.authTwoFaStart({ code: SECOND_CODE, token: data.token }));
    } else if (this.random.chance(0.1)) {
      this.press(this.random.pick(applications), this.paper());
    } else if (step1.currentState === RequestState.success) {
      this.tell('types the code from the SMS');
      dispatch(authAC.mobileAuthStep2Start({ mobile: MOBILES[this.login], code: SMS_CODE }));
      dispatch(authAC.mobileAuthStep1Clear());
    } else {
      this.signIn();
    }
  }

  private signIn() {
    this.login = this.random.pick(LOGINS);
    const mobile = MOBILES[this.login];
    const isByPhone = mobile && this.random.chance(0.2);
    this.tell(`signs in as ${this.login}${isByPhone ? ' by phone' : ''}`);
    this.phone.dispatch(
      isByPhone
        ? authAC.mobileAuthStep1Start({ mobile })
        : authAC.login({ username: this.login, password: 'demo' }),
    );
  }

  private use() {
    const { random, phone } = this;
    // Of the numbers 1 to 20, ten press a change, four read, and the six others have one each.
    const what = random.int(1, 20);
    if (what <= 10) this.press(random.pick(this.habits), this.scene());
    else if (what <= 14) this.read();
    else if (what === 15) this.switchProduct();
    else if (what === 16) this.leave();
    else if (what === 17) phone.refresh();
    else if (what === 18) this.weather.breakDown(random.int(1000, 120_000));
    else if (what === 19) this.operator.expireTokens();
    else this.logOff();
  }

  private paper(): Paper {
    // After three recorded presses the mark is 7100004. It moves on only when a press is recorded,
    // so scenes that were merely looked at share it with the next press.
    const mark = FIRST_MARK + this.presses.length;
    return { mark, name: this.random.chance(0.1) ? `отказ 3106 ${mark}` : `Имя ${mark}` };
  }

  private press<Before extends Paper>(operation: Operation<Before>, scene?: Before) {
    const { getState, dispatch } = this.phone;
    const loader = new Loader(operation.loader);
    const action = scene && operation.press(scene, loader);
    if (!action) return;
    const productId = getProductId(getState());
    // Without `?? ''` a missing payload would make `stringify` give undefined, and `includes`
    // would throw.
    const isMarked = JSON.stringify(action.payload ?? '').includes(String(scene.mark));
    // Stands in when `findRequest` finds nothing: the mark if the payload carries it, else the
    // account's id in the payload, else the product's.
    const own = [isMarked ? String(scene.mark) : (action.payload?.accountId ?? productId ?? '')];
    const request = operation.isMerged ? [] : (findRequest(operation.name, action, getState()) ?? own);
    this.tell(`presses ${operation.name} ${scene.mark}`);
    // Recorded before the dispatch, because that already runs `watch`, and because `before` must
    // hold the loader and the answer as they were without this press.
    this.presses.push({
      at: clock.now(),
      operation,
      request,
      account: getState().auth.data.account_id?.toString(),
      productId,
      mark: scene.mark,
      action,
      before: {
        loader: getLoaders(getState())[loader.key],
        answer: answerTo(getState(), operation),
        groups: getState().graphAPI.data.groups,
      },
    });
    // The connection breaks before the action goes out; what he goes on to comes after it.
    const goOn = this.hurry();
    dispatch(action);
    if (this.random.chance(0.1)) {
      this.tell('taps it twice');
      // A copy, because the pipeline knows actions by their identity. The second tap gets no
      // record of its own, so both belong to one press.
      dispatch({ ...action });
    }
    goOn?.();
  }

  /** Some go on to something else in the moment in which the connection breaks, and so never see how it went. */
  private hurry() {
    if (this.phone.place !== 'tabs' || !this.random.chance(0.1)) return undefined;
    this.weather.breakDown(this.random.int(100, 10_000));
    // Handed out without their object, which works because both are arrow functions that keep
    // `this`. Choosing a product stands twice and so is twice as likely.
    return this.random.pick([this.switchProduct, this.switchProduct, this.logOff]);
  }

  private read() {
    const scene = this.scene();
    if (!scene) return;
    // A reading gives one action or a list; `flat` makes a list of either, and an empty one
    // dispatches nothing.
    for (const action of [this.random.pick(this.interests)(scene)].flat()) {
      this.tell(`looks at ${action.type}`);
      this.phone.dispatch(action);
    }
  }

  private switchProduct = () => {
    const products = getProducts(this.phone.getState());
    if (!products) return;
    const product = this.random.pick(products);
    this.tell(`chooses ${product.name}`);
    this.phone.dispatch(productAC.setProduct(product));
  };

  private leave() {
    this.tell('turns to another application and back');
    AppStateService.handleAppStateChange(TAppState.Background);
    AppStateService.handleAppStateChange(TAppState.Active);
  }

  private logOff = () => {
    this.tell('logs off');
    this.phone.dispatch(authAC.logoffStart());
  };

  /** Notes what the application tells of each press. */
  private watch = () => {
    const state = this.phone.getState();
    // Noted only at the change from false to true, so one log-off counts once however often the
    // store changes meanwhile.
    if (getIsLoggingOff(state) && !this.isLoggingOff) this.logOffs.push(clock.now());
    this.isLoggingOff = getIsLoggingOff(state);
    const productId = getProductId(state);
    if (productId !== this.listed) {
      // Set before anything is dispatched, so that the next run of `watch` doesn't ask for the
      // same lists again.
      this.listed = productId;
      const open = productId ? readLists(productId, state.graphAPI.data) : [];
      // A screen that is drawn again asks a moment later.
      queueMicrotask(() => open.forEach(this.phone.dispatch));
    }
    for (const press of this.presses) {
      const { account, operation, mark, before } = press;
      if (press.shown || press.isLeft) continue;
      // This holds for a sign-in too: a press made without an account counts as left once an
      // account's id appears.
      press.isLeft = account !== state.auth.data.account_id?.toString();
      const answer = answerTo(state, operation);
      // Compared by identity, so an answer that lay there before the press isn't taken for its
      // own. The refusal is remembered, since the loader may end only in a later change.
      if (operation.isJudged && answer?.status && answer !== before.answer) {
        press.isRefused ||= answer.status !== ACCEPTED;
      }
      const loader = getLoaders(state)[operation.loader];
      // The same loader object as before the press means that nothing has been told yet.
      if (press.isLeft || loader === before.loader || loader.state === RequestState.in_progress) continue;
      // Must be set before the dispatches below: they run `watch` again from within, and a press
      // still open would be told of and read again each time.
      press.shown = press.isRefused ? RequestState.error : loader.state;
      this.tell(`is told "${press.shown}" of ${operation.name} ${mark}`);
      for (const action of [operation.readAgain?.(press.productId ?? '', state) ?? []].flat()) {
        this.phone.dispatch(action);
      }
    }
  };
}
