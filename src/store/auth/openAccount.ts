/*
 * Opens the account once a token has been set. It asks for the products, reads what the device
 * remembers, asks for the user's own record, and then offers a PIN code while the store gets the
 * product to work with. An account without products of this brand, or a failure on the way, undoes
 * the sign-in through `refuse`. The device must be read before `open` runs, because `open` writes
 * the mark by which a first sign-in is told. A log-off cuts the whole sequence short.
 */
import dayjs from 'dayjs';
import { catchError, defer, from, map, mergeMap, of, switchMap, takeUntil } from 'rxjs';
import { NavigationService } from '@/navigation/NavigationService';
import RxGraphAPI from '@/server/graphql/RxGraphAPI';
import { productInfoLoader } from '@/server/loaders';
import type { Abonent, Product } from '@/server/operations/models';
import { filterProductsByBrand, getAbonentQuery, productsQuery } from '@/server/operations/queryBuilderIndex';
import { Reauthorization } from '@/server/pipeline';
import type { AnyAction } from '@/server/requestOptions';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { type BiometricData, BiometricService } from '@/services/BiometricService';
import { LocalStore } from '@/services/LocalStore';
import { list as mainScreenWidgets } from '@/services/mainScreenWidgets';
import { NeedShowOnBoardingService } from '@/services/NeedShowOnBoardingService';
import { RateAppService } from '@/services/RateAppService';
import texts from '@/texts/catalogue';
import { IAccountStatus, IScreensNames } from '@/texts/enumIndex';
import { InitialConfigurationSteps } from '@/texts/enums/firstSteps';
import { authAC, graphAPIAC, productAC } from '../actionCreatorIndex';
import { AuthActions } from '../actionTypeIndex';
import { ofAction } from '../base/action';
import type { RootEpic } from '../requests/requestEpics';
import { authHandler, toLoginFailure } from './answers';
import { clearData } from './clearData';
import { keepRights, openTabs } from './role';
import type { AuthOutcome } from './state';
import { untilNextSignIn } from './untilNextSignIn';

/**
 * The products are already filtered by brand, and there is at least one.
 */
interface SignedInAccount {
  status?: string;
  products: Product[];
}

/**
 * The token has been set by the time this runs, so a refusal has to clear it away and not merely
 * report an error.
 */
const refuse = (outcome: AuthOutcome): AnyAction[] => {
  // What the sign-up had asked for before must not seem to be under way for ever.
  const dropped = Reauthorization.clearQueue().map((loader) => ({ loader }));
  clearData();
  return [authAC.loginError(outcome), productAC.setProduct(null), graphAPIAC.loaderSuccess(dropped)];
};

/** Leads on by way of a PIN code, and of the phone's sensor if it has one. Both can be skipped. */
function offerCode(open: () => void, biometric: BiometricData) {
  NavigationService.replaceRoute(IScreensNames.CreateShortCodeLogin, {
    createNewCode: true,
    isLogin: true,
    onSkip: open,
    // Without a sensor the PIN code leads straight on. With one, both answers of the dialog call
    // the same `open`, so declining the sensor doesn't hold the user up.
    successFunc: () =>
      BiometricService.biometryType
        ? NavigationService.replace(IScreensNames.AuthVerifyDialog, {
            onSuccess: open,
            onApplyCode: open,
            biometric,
          })
        : open(),
  });
}

/**
 * `reduce` has no initial value and would throw on an empty list, which `openAccount` refuses
 * beforehand. Of two products created at the same moment, the earlier in the list stays.
 */
const getOldest = (products: Product[]): Product =>
  products.reduce((oldest, product) =>
    dayjs(product.create_date).isBefore(oldest.create_date) ? product : oldest,
  );

/** The very first sign-in on this device into an empty exchange starts the wizard that sets it up. */
function getProductToConfigure({ status, products }: SignedInAccount): Product | undefined {
  const oldest = getOldest(products);
  const isServed = status && status !== IAccountStatus.frozen && status !== IAccountStatus.canceled;
  // Only the oldest product counts: if it has 3 members and a newer one has 0, no wizard starts.
  // The strict comparison also keeps a missing count from passing for an empty exchange.
  return isServed && oldest.count_members === 0 ? oldest : undefined;
}

function open(
  account: SignedInAccount,
  abonent: Abonent | null,
  lock: BiometricData,
  isFirst: boolean,
): AnyAction {
  // The role comes first, as both the analytics and the choice of tabs below depend on it.
  const role = keepRights(abonent);
  const toConfigure = isFirst ? getProductToConfigure(account) : undefined;

  RateAppService.setLoginTime();
  // From here on `readDevice` finds a value, so later sign-ins on this device are not first ones,
  // even if the wizard is left unfinished.
  LocalStore.storeData('LOGGED_IN_EARLIER', 'loggedIn');
  LocalStore.storeData('MAIN_SCREEN_ORDER', JSON.stringify(mainScreenWidgets));

  // Both may still be set for whoever was signed in before.
  AnalyticsService.setRole(role);
  NeedShowOnBoardingService.getInstance().blockOnBoarding(Boolean(toConfigure));

  if (toConfigure) {
    LocalStore.storeData('SELECTED_PRODUCT_ID', toConfigure.id);
    // A restart at the offer of a PIN code leads past it.
    LocalStore.storeData('INITIAL_CONFIGURATION_STEP', InitialConfigurationSteps.step1);
  } else AnalyticsService.reportEvent(TEvent.productRole, { product_role: role });
  // This only shows the screen; the callback runs later, when the user has set or skipped the
  // code.
  offerCode(
    () => (toConfigure ? NavigationService.navigate(IScreensNames.InitialConfiguration) : openTabs(role)),
    lock,
  );
  // Returned at once, so the store needn't wait for the user to finish with the PIN code. Outside
  // the wizard it is the first product of the list that is loaded, not the oldest.
  return toConfigure
    ? productAC.setProductForInitialConfiguration(toConfigure)
    : productAC.startLoadProductInfo({ productId: account.products[0].id, loader: productInfoLoader });
}

const readDevice = async () => ({
  lock: await BiometricService.getBiometricData(),
  isFirst: !(await LocalStore.retrieveData('LOGGED_IN_EARLIER')),
});

function openAccount() {
  RxGraphAPI.tellFailureAgain();
  return RxGraphAPI.query(productsQuery()).pipe(
    mergeMap(({ account }) => {
      // A missing account or product list becomes an empty one and is refused below, so
      // `account.status` can be read safely after that check.
      const products: Product[] = (account?.products ?? []).filter(filterProductsByBrand);
      if (products.length === 0) {
        return refuse(authHandler.handle({ result: texts.api.authService.noActiveProducts }));
      }
      // The user's record is asked for only after the device has been read, and `open` runs once
      // both are there.
      return from(readDevice()).pipe(
        mergeMap(({ lock, isFirst }) =>
          RxGraphAPI.query(getAbonentQuery()).pipe(
            map(({ abonent }) => open({ status: account.status, products }, abonent, lock, isFirst)),
          ),
        ),
      );
    }),
  );
}

/** After each way of signing in: is there something to work with, and what may this user see of it? */
export const loginSuccessEpic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(AuthActions.LoginSetToken),
    switchMap(() =>
      defer(openAccount).pipe(
        catchError((error) => of(...refuse(toLoginFailure(error)))),
        takeUntil(action$.pipe(ofAction(AuthActions.LogoffStart))),
        untilNextSignIn(action$),
      ),
    ),
  );
