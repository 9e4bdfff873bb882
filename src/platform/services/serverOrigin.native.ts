import { Platform } from 'react-native';
import { givenSettings } from '../givenSettings';

/** An Android emulator sees its host at 10.0.2.2, an iOS simulator at localhost. */
const EMULATOR_ORIGIN =
  Platform.OS === 'android' ? 'http://10.0.2.2:4000' : 'http://localhost:4000';

/** The development server; TOVU_SERVER_ORIGIN sets it for a real phone or another port. */
export const SERVER_ORIGIN: string = givenSettings.SERVER_ORIGIN || EMULATOR_ORIGIN;
