const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const RECEIVER = 'expo.modules.notifications.service.ExpoFirebaseMessagingService';

/**
 * The push library brings a receiver of its own. That of the package for local notes would show each push once more,
 * as a bare title.
 */
module.exports = function withOnePushReceiver(config) {
  return withAndroidManifest(config, (mod) => {
    AndroidConfig.Manifest.ensureToolsAvailable(mod.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    application.service = [
      ...(application.service ?? []).filter(({ $ }) => $['android:name'] !== RECEIVER),
      { $: { 'android:name': RECEIVER, 'tools:node': 'remove' } },
    ];
    return mod;
  });
};
