const { withAppDelegate, withMainActivity } = require('expo/config-plugins');
const rootNames = require('./rootNames.json');

const rename = (place, name) => (mod) => {
  const file = mod.modResults;
  if (!place.test(file.contents)) throw new Error(`${file.path} names no root component in the known way`);
  file.contents = file.contents.replace(place, `$1"${name}"`);
  return mod;
};

/** The phones start the root component by its name, and end at once when the script registers another one. */
module.exports = function withRootNames(config) {
  const withAndroid = withMainActivity(
    config,
    rename(/(getMainComponentName\(\): String = )"[^"]*"/, rootNames.android),
  );
  return withAppDelegate(withAndroid, rename(/(withModuleName: )"[^"]*"/, rootNames.ios));
};
