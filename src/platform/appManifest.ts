export const appManifest = {
  /** The name passed to `AppRegistry`. */
  name: 'wemu',
  company: 'WEMU',
  codepushVersion: '',
};
