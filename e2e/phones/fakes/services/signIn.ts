import type { Device } from '../../runtime/Device.ts';
import { FIREBASE_APP_NAME, recordedMethods } from './firebase.ts';

const userOf = (phoneNumber: string) => ({
  uid: phoneNumber,
  phoneNumber,
  providerData: [{ providerId: 'phone' }],
  metadata: {},
});

/** Firebase's phone sign-in, with the codes and tokens of the journey's server. */
export default function fakeSignIn(device: Device): void {
  let { session } = device.options;

  async function post(path: string, body: object): Promise<{ token: string }> {
    const url = `${device.options.server.url}/sign-in/${path}`;
    const response = await fetch(url, { method: 'POST', body: JSON.stringify(body) });
    const result = await response.json();
    if (response.ok) return result;
    // The library adds the prefix "auth/" itself.
    const userInfo = { code: result.code.replace('auth/', ''), message: result.message };
    throw Object.assign(new Error(result.message), { userInfo });
  }

  let pendingNumber = '';
  device.addNativeModule(
    'NativeRNFBTurboAuth',
    {
      ...recordedMethods(device, 'Auth', [
        'addAuthStateListener',
        'addIdTokenListener',
        'configureAuthDomain',
      ]),
      getIdToken: async () => session?.token,
      signInWithPhoneNumber: async (_app: string, phoneNumber: string) => {
        await post('send-code', { phoneNumber });
        pendingNumber = phoneNumber;
        return { verificationId: 'verification' };
      },
      confirmationResultConfirm: async (_app: string, code: string) => {
        const { token } = await post('confirm', { phoneNumber: pendingNumber, code });
        session = { token, phoneNumber: pendingNumber };
        return { user: userOf(pendingNumber) };
      },
      signOut: async () => {
        session = undefined;
      },
    },
    {
      APP_LANGUAGE: {},
      APP_USER: session ? { [FIREBASE_APP_NAME]: userOf(session.phoneNumber) } : {},
    },
  );
}
