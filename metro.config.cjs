const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Messages are compiled by a Babel plugin, so their parser stays out of the app.
const PARSER = '@formatjs/icu-messageformat-parser';
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, name === PARSER ? `${PARSER}/no-parser.js` : name, platform);

module.exports = config;
