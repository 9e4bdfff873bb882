import { type ConfigPlugin, withAppBuildGradle } from 'expo/config-plugins';
import { replaceOnce } from './replaceOnce.ts';

const SIGNING_CONFIGS = '    signingConfigs {\n';
const RELEASE_TYPE = /( {8}release \{[^}]*?signingConfig )signingConfigs\.debug/;

/**
 * Gradle reads the variables while it builds, so no password ends up in the generated project. A
 * store would take a signed development build, whose sign-in, map and updates do not work.
 */
const RELEASE_CONFIG = `        release {
            if (System.getenv('TOVU_KEYSTORE')) {
                if (!'${process.env.TOVU_ENV ?? ''}') throw new GradleException('expo prebuild ran without TOVU_ENV; load the settings and run it again.')
                storeFile rootDir.parentFile.toPath().resolve(System.getenv('TOVU_KEYSTORE')).toFile()
                storePassword System.getenv('TOVU_KEYSTORE_PASSWORD')
                keyAlias System.getenv('TOVU_KEY_ALIAS')
                keyPassword System.getenv('TOVU_KEY_PASSWORD') ?: System.getenv('TOVU_KEYSTORE_PASSWORD')
            }
        }
`;

/** Signs Android releases with the key store of TOVU_KEYSTORE; without one, with the debug key. */
const withReleaseSigning: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (android) => {
    const { modResults } = android;
    const [debugSigned = 'signingConfigs.debug in release', start] =
      RELEASE_TYPE.exec(modResults.contents) ?? [];
    modResults.contents = replaceOnce(
      replaceOnce(
        modResults.contents,
        debugSigned,
        `${start}System.getenv('TOVU_KEYSTORE') ? signingConfigs.release : signingConfigs.debug`,
      ),
      SIGNING_CONFIGS,
      SIGNING_CONFIGS + RELEASE_CONFIG,
    );
    return android;
  });

export default withReleaseSigning;
