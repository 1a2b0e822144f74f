/** Of this upload to the shops: they refuse one that isn't higher than the last. */
const BUILD = 1;

/** @type {import('expo/config').ExpoConfig} */
module.exports = {
  name: 'Velto RUV',
  slug: 'velto-ruv',
  version: '6.3.4',
  scheme: 'velto-ruv',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './build/pictures/app/icon.png',
  ios: {
    bundleIdentifier: 'app.velto.ruv',
    buildNumber: String(BUILD),
    supportsTablet: false,
    // It encrypts by nothing but HTTPS and the phone's own stores. Without this answer the shop asks at each upload.
    config: { usesNonExemptEncryption: false },
    infoPlist: {
      // The system's own pickers and menus speak the language of the project.
      CFBundleDevelopmentRegion: 'ru',
      CFBundleLocalizations: ['ru'],
      NSFaceIDUsageDescription: 'Чтобы входить в приложение без короткого кода',
      NSPhotoLibraryUsageDescription: 'Чтобы прикреплять фотографии к заявкам',
      NSPhotoLibraryAddUsageDescription: 'Чтобы сохранять фотографии и видео из заявок',
      NSCameraUsageDescription: 'Чтобы сфотографировать паспорт при регистрации',
    },
  },
  android: {
    package: 'app.velto.ruv',
    versionCode: BUILD,
    // Some packages ask for what this application never does: record, write contacts, draw over others.
    blockedPermissions: [
      'android.permission.RECORD_AUDIO',
      'android.permission.WRITE_CONTACTS',
      'android.permission.SYSTEM_ALERT_WINDOW',
    ],
    adaptiveIcon: {
      foregroundImage: './build/pictures/app/adaptive-icon.png',
      backgroundColor: '#43A047',
    },
  },
  web: {
    bundler: 'metro',
    output: 'single',
    favicon: './build/pictures/app/icon.png',
  },
  plugins: [
    './config/withPictures',
    './config/withRootNames',
    './config/withOnePushReceiver',
    './config/withoutLocation',
    // Without it Android ignores `userInterfaceStyle`, and system dialogs are dark on a dark phone.
    'expo-system-ui',
    // Leaves the secure entries out of Android's automatic backup: no other phone could read them.
    'expo-secure-store',
    // Recordings play on while the application is in the background. It records nothing itself, but the package could,
    // and Apple's shop takes no application that could without a sentence about it.
    [
      'expo-audio',
      {
        microphonePermission:
          'Приложение только воспроизводит записи разговоров и само ничего не записывает.',
        recordAudioAndroid: false,
      },
    ],
    [
      'expo-contacts',
      { contactsPermission: 'Контакты нужны, чтобы добавлять сотрудников и номера из телефонной книги.' },
    ],
    ['expo-notifications', { icon: './build/pictures/app/notification-icon.png', color: '#43A047' }],
    [
      'expo-splash-screen',
      { image: './build/pictures/app/splash.png', imageWidth: 96, backgroundColor: '#EFF2F4' },
    ],
  ],
};
