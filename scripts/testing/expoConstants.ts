import { developmentSettings } from '../../src/platform/developmentSettings.ts';
import { SERVER_ORIGIN } from '../../src/platform/services/serverOrigin.ts';

/** Tests run with the development settings, in an environment whose logger is silent. */
const buildSettings = { ...developmentSettings(SERVER_ORIGIN), ENV: 'TEST' };

export default { expoConfig: { extra: { buildSettings } } };
