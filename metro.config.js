const { getDefaultConfig } = require('expo/metro-config');
const { readFileSync } = require('node:fs');
const { version } = require('./app.config');
const { INDEX: kitIndex } = require('./config/kitImports');

// What nobody imports is left out of every build, also of those that Gradle and Xcode make: a tenth of each script.
Object.assign(process.env, { EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1', EXPO_UNSTABLE_TREE_SHAKING: '1' });

const config = getDefaultConfig(__dirname);

// Every text is Russian: escaped, a letter would take six bytes in place of two.
config.transformer.minifierConfig = { ...config.transformer.minifierConfig };
config.transformer.minifierConfig.output = {
  ...config.transformer.minifierConfig.output,
  ascii_only: false,
};

// The browser's font.
config.resolver.assetExts = [...config.resolver.assetExts, 'woff2'];

// A module runs when it is first needed: the start has less to do before there is a screen.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...about) => {
  const options = await getTransformOptions(...about);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

// The settings, the application's version and the places of the kit's parts are written into the built files: the
// cache would give a build those of an earlier one.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify([
  config.cacheVersion,
  version,
  settings.sort(),
  readFileSync(kitIndex, 'utf8'),
]);

module.exports = config;
