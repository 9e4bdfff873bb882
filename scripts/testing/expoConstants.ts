/** Tests run with the development values of every build setting, but for a silent logger. */
export default { expoConfig: { extra: { buildSettings: { ENV: 'TEST' } } } };
