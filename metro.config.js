const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Every text is Russian: escaped, a letter would take six bytes in place of two.
config.transformer.minifierConfig = { ...config.transformer.minifierConfig };
config.transformer.minifierConfig.output = {
  ...config.transformer.minifierConfig.output,
  ascii_only: false,
};

module.exports = config;
