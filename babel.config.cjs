const { default: messagesPlugin } = require('./scripts/messages/plugin.ts');

module.exports = (api) => {
  api.cache.forever();
  return { presets: ['babel-preset-expo'], plugins: [messagesPlugin] };
};
