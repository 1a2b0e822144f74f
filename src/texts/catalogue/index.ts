/*
 * Joins the texts of all sections into one object, which the rest of the program reads by path, as
 * in `texts.dashboard.settings.email`. The imported modules run first, so whatever they take from
 * the phone or the build settings on loading is already fixed when the object is made. To get
 * texts for other values the modules must be loaded anew, as the tests do.
 */
import { autoAttendant } from './autoAttendant';
import {
  callRecord,
  calls,
  history,
  historyDetail,
  historyExport,
  requestCallBack,
  trackPlayer,
} from './calls';
import {
  about,
  bottomTabNavigator,
  date,
  dateFields,
  dateFormat,
  imagePicker,
  internetError,
  lostStorage,
  nums,
  periods,
  retry,
  testTools,
  updateVersion,
  veltoSearch,
} from './common';
import { dashboard } from './dashboard';
import { employees } from './employees';
import { initialConfiguration, onboarding } from './firstSteps';
import { global } from './global';
import { group } from './group';
import { inAppNotification, pushChannels } from './notices';
import { bill, payMaster, payments } from './payments';
import { registrationStrings } from './registrationStrings';
import { api, EIconErrorType } from './serverCodes';
import {
  auth,
  extensionAuth,
  login,
  logout,
  passwordRecovery,
  passwordRecoveryCode,
  passwordRecoveryNewPassword,
  verification,
  welcomeScreen,
} from './signIn';
import {
  address,
  checkAddress,
  checkPassport,
  contracts,
  mainRegions,
  passport,
  signUpBpmSuccessScreen,
  signUpInitScreen,
  signUpTariffScreen,
  signUpWelcomeScreen,
} from './signUp';
import { request, support } from './support';
import {
  algorithmSubscribe,
  autoRecall,
  banners,
  blackListSubscribe,
  businessAnalyticsLight,
  cloudStorageUpSale,
  extensionSubscribe,
  needGroup,
  requestSubscribe,
} from './upSale';
import { whatsNew } from './whatsNew';

/**
 * Each key is the name of the imported constant, so renaming an export renames the path for every
 * reader. A new section needs both an import and an entry here; with the import alone it stays out
 * of the catalogue. `as const` makes the entries readonly in the types but freezes nothing.
 */
const texts = {
  api,
  algorithmSubscribe,
  businessAnalyticsLight,
  needGroup,
  extensionSubscribe,
  requestSubscribe,
  bottomTabNavigator,
  banners,
  welcomeScreen,
  signUpWelcomeScreen,
  signUpInitScreen,
  signUpBpmSuccessScreen,
  signUpTariffScreen,
  mainRegions,
  registrationStrings,
  dashboard,
  date,
  dateFields,
  global,
  internetError,
  login,
  auth,
  verification,
  passport,
  checkPassport,
  address,
  checkAddress,
  contracts,
  logout,
  nums,
  passwordRecovery,
  passwordRecoveryCode,
  passwordRecoveryNewPassword,
  payMaster,
  history,
  requestCallBack,
  historyDetail,
  historyExport,
  callRecord,
  autoRecall,
  blackListSubscribe,
  periods,
  inAppNotification,
  pushChannels,
  testTools,
  lostStorage,
  updateVersion,
  dateFormat,
  calls,
  employees,
  group,
  imagePicker,
  veltoSearch,
  retry,
  trackPlayer,
  extensionAuth,
  payments,
  support,
  request,
  autoAttendant,
  onboarding,
  about,
  initialConfiguration,
  bill,
  cloudStorageUpSale,
  whatsNew,
} as const;

/**
 * Exported by name beside the catalogue and not inside it, so `texts` has no such key and it has
 * to be imported in braces.
 */
export { EIconErrorType };
/**
 * The tests take the catalogue from `default` of a dynamic import, so a switch to a named export
 * would break them.
 */
export default texts;
