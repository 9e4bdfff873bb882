/** Tests run with the development values of every build setting. */
export default { expoConfig: { extra: {} } };
