import { type ConfigPlugin, withGradleProperties } from 'expo/config-plugins';

const NAME = 'org.gradle.jvmargs';

/** Release builds of an app with this many native packages run out of the template's 2 GB. */
const withBuildMemory: ConfigPlugin = (config) =>
  withGradleProperties(config, (android) => {
    const others = android.modResults.filter(
      (line) => line.type !== 'property' || line.key !== NAME,
    );
    const value = '-Xmx4g -XX:MaxMetaspaceSize=1g';
    android.modResults = [...others, { type: 'property', key: NAME, value }];
    return android;
  });

export default withBuildMemory;
