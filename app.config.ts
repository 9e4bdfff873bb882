import type { ExpoConfig } from 'expo/config';

const config: ExpoConfig = {
  name: 'Tovu',
  slug: 'tovu',
  version: '1.0.0',
  scheme: 'tovu',
  platforms: ['android', 'ios', 'web'],
  experiments: { reactCompiler: true },
  web: { output: 'single', bundler: 'metro' },
};

export default config;
