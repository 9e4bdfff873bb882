const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The browser build inlines the TOVU_… settings into a cached module, so they belong to the cache key.
config.cacheVersion += Object.entries(process.env)
  .filter(([key]) => key.startsWith('TOVU_'))
  .map((setting) => JSON.stringify(setting))
  .sort()
  .join();

// Messages are compiled by a Babel plugin, so their parser stays out of the app.
const PARSER = '@formatjs/icu-messageformat-parser';
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, name === PARSER ? `${PARSER}/no-parser.js` : name, platform);

// A module runs when it is first needed, so that the first picture does not wait for every screen.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...args) => {
  const { transform, ...options } = await getTransformOptions(...args);
  return { ...options, transform: { ...transform, inlineRequires: true } };
};

module.exports = config;
