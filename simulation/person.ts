import { AppStateService } from '@/app/AppStateService';
import { NavigationService } from '@/navigation/NavigationService';
import { TAppState } from '@/platform/appState';
import { Loader, RequestState } from '@/server/loaders';
import { appAC, authAC, productAC } from '@/store/actionCreatorIndex';
import { readSignIn } from '@/store/auth/readSignIn';
import { AuthScreenState } from '@/store/auth/state';
import type { LoaderState } from '@/store/graphAPI/state';
import { getLoaders, getLoadersRequestState, getProductId, getProducts } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import type { Operator } from '../operator/operator';
import type { Random } from '../operator/random';
import { clock } from './clock';
import { openDialogs } from './dialogs';
import { changes, type Operation, readings, type Scene } from './operations';
import type { Phone } from './phone';
import type { Weather } from './weather';

/** One press of a button that changes something, and what the application told about it. */
export interface Press {
  at: number;
  operation: Operation;
  account: string;
  mark: number;
  shown?: RequestState.success | RequestState.error;
  /** Signed off before the application told anything. */
  isLeft?: boolean;
  /** What the application told before it, which is no answer to it. */
  before?: LoaderState;
}

const LOGINS = ['small', 'small', 'small', 'other', 'other', 'expelled'];
const ACCEPTED = 1000;
/** Long enough to stand for nothing else wherever it turns up. */
const FIRST_MARK = 7_100_001;

/** Some screens judge the stored answer themselves, because their loader ends well with any answer. */
function readOutcome(state: RootState, { name, loader }: Operation): RequestState {
  const outcome = getLoadersRequestState(state, loader);
  const data = state.graphAPI.data as unknown as Record<string, { status?: number } | null | undefined>;
  const status = data[name]?.status;
  return outcome === RequestState.success && status && status !== ACCEPTED ? RequestState.error : outcome;
}

/** Uses the application as people do: only what can be seen and isn't covered can be pressed. */
export class Person {
  readonly presses: Press[] = [];
  private login = '';

  constructor(
    private readonly phone: Phone,
    private readonly operator: Operator,
    private readonly weather: Weather,
    private readonly random: Random,
    private readonly tell: (what: string) => void,
  ) {
    phone.subscribe(this.watch);
  }

  act() {
    const { place } = this.phone;
    const { auth } = this.phone.getState();
    if (this.answerDialogs() || this.pressRetry() || auth.currentState === AuthScreenState.logoffing) return;
    if (place === 'welcome') this.signIn();
    if (place === 'code') this.phone.skipCode();
    if (place === 'tabs') this.use();
  }

  /** The connection's cover hides all else. True while it is there. */
  pressRetry(): boolean {
    const { dispatch } = this.phone;
    const { auth, app } = this.phone.getState();
    const { currentState, checkTokenError, updateTokenError } = auth;
    if (checkTokenError || updateTokenError) {
      const isBusy = [AuthScreenState.checkingToken, AuthScreenState.updatingToken].includes(currentState);
      if (isBusy) return true;
      this.tell('presses retry');
      if (checkTokenError) this.checkAgain();
      else dispatch(authAC.updateToken(auth));
      return true;
    }
    if (app.internet) return false;
    if (app.internetRetryState !== RequestState.in_progress) {
      this.tell('presses retry');
      dispatch(appAC.networkErrorsRetryStart());
    }
    return true;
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

  private answerDialogs(): boolean {
    const dialog = openDialogs.pop();
    const [alert] = this.phone.getState().alert.alerts;
    if (dialog) dialog.buttons?.[0]?.onPress?.();
    else alert?.buttons?.[0]?.onPress?.();
    return Boolean(dialog ?? alert);
  }

  private signIn() {
    const { currentState } = this.phone.getState().auth;
    if ([AuthScreenState.authorising, AuthScreenState.authorised].includes(currentState)) return;
    this.login = this.random.pick(LOGINS);
    this.tell(`signs in as ${this.login}`);
    this.phone.dispatch(authAC.login({ username: this.login, password: 'demo' }));
  }

  private use() {
    const { random, phone } = this;
    const what = random.int(1, 20);
    if (what <= 10) this.change();
    else if (what <= 14) this.read();
    else if (what === 15) this.switchProduct();
    else if (what === 16) this.leave();
    else if (what === 17) phone.refresh();
    else if (what === 18) this.weather.breakDown(random.int(1000, 120_000));
    else if (what === 19) this.operator.expireTokens();
    else this.logOff();
  }

  /** Nothing before a product is chosen. */
  scene(): Scene | undefined {
    const state = this.phone.getState();
    const productId = getProductId(state);
    if (!productId) return undefined;
    const account = this.operator.account(this.login);
    const mark = FIRST_MARK + this.presses.length;
    const name = this.random.chance(0.1) ? `отказ 3106 ${mark}` : `Имя ${mark}`;
    const product = account.product(productId);
    return { state, productId, account, product, random: this.random, mark, name };
  }

  private change() {
    const scene = this.scene();
    const operation = this.random.pick(changes);
    const loader = new Loader(operation.loader);
    const isRunning = () => getLoadersRequestState(this.phone.getState(), loader.key) === 'in_progress';
    const action = scene && !isRunning() && operation.press(scene, loader);
    if (!action) return;
    const { mark } = scene;
    const before = getLoaders(scene.state)[loader.key];
    this.tell(`presses ${operation.name} ${mark}`);
    this.presses.push({ at: clock.now(), operation, account: String(scene.account.id), mark, before });
    this.phone.dispatch(action);
  }

  private read() {
    const scene = this.scene();
    if (!scene) return;
    const action = this.random.pick(readings)(scene);
    this.tell(`looks at ${action.type}`);
    this.phone.dispatch(action);
  }

  private switchProduct() {
    const products = getProducts(this.phone.getState());
    if (!products) return;
    const product = this.random.pick(products);
    this.tell(`chooses ${product.name}`);
    this.phone.dispatch(productAC.setProduct(product));
  }

  private leave() {
    this.tell('turns to another application and back');
    AppStateService.handleAppStateChange(TAppState.Background);
    AppStateService.handleAppStateChange(TAppState.Active);
  }

  private logOff() {
    this.tell('logs off');
    this.phone.dispatch(authAC.logoffStart());
  }

  /** Notes what the application tells of each press. */
  private watch = () => {
    const state = this.phone.getState();
    for (const press of this.presses) {
      if (press.shown || press.isLeft) continue;
      press.isLeft = !state.auth.data.auth_token;
      if (press.isLeft || getLoaders(state)[press.operation.loader] === press.before) continue;
      const shown = readOutcome(state, press.operation);
      if (shown === RequestState.success || shown === RequestState.error) {
        press.shown = shown;
        this.tell(`is told "${shown}" of ${press.operation.name} ${press.mark}`);
      }
    }
  };
}
