const { default: messagesPlugin } = require('./scripts/messagesPlugin.ts');

module.exports = (api) => {
  api.cache.forever();
  return { presets: ['babel-preset-expo'], plugins: [messagesPlugin] };
};
