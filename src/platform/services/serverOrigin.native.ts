import { Platform } from 'react-native';

/** Where the development back end answers: an Android emulator sees its host at 10.0.2.2. */
export const SERVER_ORIGIN: string =
  Platform.OS === 'android' ? 'http://10.0.2.2:4000' : 'http://localhost:4000';
