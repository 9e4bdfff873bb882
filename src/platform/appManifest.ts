export const appManifest = {
  /** The name under which the root component is registered with the platform. */
  name: 'wemu',
  company: 'WEMU',
  codepushVersion: '',
};
