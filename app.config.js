/** @type {import('expo/config').ExpoConfig} */
module.exports = {
  name: 'Velto RUV',
  slug: 'velto-ruv',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  ios: { bundleIdentifier: 'app.velto.ruv', supportsTablet: false },
  android: { package: 'app.velto.ruv' },
  web: { bundler: 'metro', output: 'single' },
};
