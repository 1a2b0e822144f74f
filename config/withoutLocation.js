const { withPodfile } = require('expo/config-plugins');

const SETTING = "ENV['ONESIGNAL_DISABLE_LOCATION'] = 'true'";

/**
 * The push library brings a part that can ask where the phone is. Nothing here does, and Apple's shop wants a sentence
 * with the reason from every application that could.
 */
module.exports = function withoutLocation(config) {
  return withPodfile(config, (mod) => {
    const file = mod.modResults;
    if (!file.contents.includes(SETTING)) file.contents = `${SETTING}\n${file.contents}`;
    return mod;
  });
};
