/**
 * Addresses and contacts of the operator, set when the application is built. The bundler replaces each
 * `process.env.EXPO_PUBLIC_…` only where it is written out in full.
 */
const site = process.env.EXPO_PUBLIC_SITE_URL ?? 'https://velto.example';
const dialledPhone = process.env.EXPO_PUBLIC_SUPPORT_PHONE ?? '+78000000000';

export const settings = {
  supportEmail: process.env.EXPO_PUBLIC_SUPPORT_EMAIL ?? 'support@velto.example',
  supportPhoneToDial: dialledPhone,
  supportPhone: dialledPhone.replace(/^\+7(\d{3})(\d{3})(\d{2})(\d{2})$/, '8 ($1) $2-$3-$4'),
  sampleSipAddress: process.env.EXPO_PUBLIC_SAMPLE_SIP_ADDRESS ?? 'user@sip.velto.example',

  cabinetUrl: process.env.EXPO_PUBLIC_CABINET_URL ?? 'https://lk.velto.example/',
  robotUrl: process.env.EXPO_PUBLIC_ROBOT_URL ?? 'https://robot.velto.example',
  privacyUrl: process.env.EXPO_PUBLIC_PRIVACY_URL ?? `${site}/privacy/`,
  pricesUrl: process.env.EXPO_PUBLIC_PRICES_URL ?? `${site}/tariffs/?from=mobile-app`,
  tariffsUrl: `${site}/tariffs/connection`,
  plansDocumentUrl: `${site}/upload/vats-versions.pdf`,
  virtualPbxUrl: process.env.EXPO_PUBLIC_VIRTUAL_PBX_URL ?? `${site}/`,
  speechAnalyticsUrl: process.env.EXPO_PUBLIC_SPEECH_ANALYTICS_URL ?? `${site}/`,

  telegramUrl: process.env.EXPO_PUBLIC_TELEGRAM_URL ?? 'https://t.me/velto_support_bot',
  vkUrl: process.env.EXPO_PUBLIC_VK_URL ?? 'https://vk.me/velto_support_bot',
  viberUrl: process.env.EXPO_PUBLIC_VIBER_URL ?? 'viber://pa?chatURI=velto_support_bot',

  storeUrl: {
    android:
      process.env.EXPO_PUBLIC_ANDROID_STORE_URL ??
      'https://play.google.com/store/apps/details?id=app.velto.ruv',
    ios:
      process.env.EXPO_PUBLIC_IOS_STORE_URL ?? 'https://apps.apple.com/app/id0000000000?action=write-review',
  },
  messengerUrl: {
    android: process.env.EXPO_PUBLIC_MESSENGER_ANDROID_URL ?? `${site}/`,
    ios: process.env.EXPO_PUBLIC_MESSENGER_IOS_URL ?? `${site}/`,
  },
} as const;
