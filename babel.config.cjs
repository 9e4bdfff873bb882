const { default: messagesPlugin } = require('./scripts/messages/plugin.ts');

// A browser has no UI thread, so it needs no copy of each worklet's source to send there.
const webWorklets = { plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: true }]] };

module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  return {
    // Presets run last to first, and worklets are made from the React Compiler's output.
    presets: isWeb
      ? [webWorklets, ['babel-preset-expo', { worklets: false, reanimated: false }]]
      : ['babel-preset-expo'],
    plugins: [messagesPlugin],
  };
};
