import { getLocalOperatorUrl } from '@/platform/builds/localOperator';

/*
 * The operator's addresses and contacts, set when the application is built. Pages without a setting of their
 * own lead to the operator's site. The build replaces only settings that are written out in full.
 */
const withoutSlash = (address: string) => address.replace(/\/+$/, '');

const site = withoutSlash(process.env.EXPO_PUBLIC_SITE_URL || `${getLocalOperatorUrl()}/site`);
const cabinet = withoutSlash(process.env.EXPO_PUBLIC_PROD_CLIENT_URL || `${getLocalOperatorUrl()}/cabinet`);
const phone = process.env.EXPO_PUBLIC_SUPPORT_PHONE || '+78000000000';

export const settings = {
  supportEmail: process.env.EXPO_PUBLIC_SUPPORT_EMAIL || 'support@example.com',
  supportPhoneToDial: phone,
  supportPhone: phone.replace(/^\+7(\d{3})(\d{3})(\d{2})(\d{2})$/, '8 ($1) $2-$3-$4'),
  sampleSipAddress: process.env.EXPO_PUBLIC_SAMPLE_SIP_ADDRESS || 'user@sip.example.com',

  /** Where the payment gateway returns: the slash belongs to the address. */
  cabinetUrl: `${cabinet}/`,
  payMasterUrl: withoutSlash(process.env.EXPO_PUBLIC_PAYMASTER_URL || `${getLocalOperatorUrl()}/gateway`),
  paymentSuccessUrl: process.env.EXPO_PUBLIC_PAYMENT_SUCCESS_URL || `${cabinet}/payment/success`,
  paymentFailureUrl: process.env.EXPO_PUBLIC_PAYMENT_FAILURE_URL || `${cabinet}/payment/failure`,
  robotUrl: process.env.EXPO_PUBLIC_ROBOT_URL || site,
  privacyUrl: process.env.EXPO_PUBLIC_PRIVACY_URL || `${site}/privacy`,
  pricesUrl: `${process.env.EXPO_PUBLIC_PRICES_URL || `${site}/tariffs`}?from=mobile-app`,
  tariffsUrl: `${site}/tariffs/connection`,
  plansDocumentUrl: `${site}/upload/vats-versions.pdf`,
  virtualPbxUrl: process.env.EXPO_PUBLIC_VIRTUAL_PBX_URL || site,
  speechAnalyticsUrl: process.env.EXPO_PUBLIC_SPEECH_ANALYTICS_URL || site,

  telegramUrl: process.env.EXPO_PUBLIC_TELEGRAM_URL || site,
  vkUrl: process.env.EXPO_PUBLIC_VK_URL || site,
  viberUrl: process.env.EXPO_PUBLIC_VIBER_URL || site,

  androidStoreUrl:
    process.env.EXPO_PUBLIC_ANDROID_STORE_URL ||
    'https://play.google.com/store/apps/details?id=app.velto.ruv',
  iosReviewUrl: `${process.env.EXPO_PUBLIC_IOS_STORE_URL || site}?action=write-review`,
  androidMessengerUrl: process.env.EXPO_PUBLIC_MESSENGER_ANDROID_URL || site,
  iosMessengerUrl: process.env.EXPO_PUBLIC_MESSENGER_IOS_URL || site,
} as const;
