import { type ConfigPlugin, withProjectBuildGradle } from 'expo/config-plugins';
import { replaceOnce } from './replaceOnce.ts';

const PLUGINS = 'apply plugin: "expo-root-project"\n';
const BUILD_CONFIG = `project(':react-native-appsflyer') { library ->
  library.pluginManager.withPlugin('com.android.library') {
    library.android.buildFeatures.buildConfig = true
  }
}

`;

/**
 * A library has a `BuildConfig` class only if it asks for it. AppsFlyer's package adds a field to it
 * without asking, and Gradle would stop before it compiles anything.
 */
const withBuildConfig: ConfigPlugin = (config) =>
  withProjectBuildGradle(config, (android) => {
    const { modResults } = android;
    modResults.contents = replaceOnce(modResults.contents, PLUGINS, BUILD_CONFIG + PLUGINS);
    return android;
  });

export default withBuildConfig;
