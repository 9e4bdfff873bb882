import type { Device, SignInSession } from '../../runtime/Device.ts';
import { FIREBASE_APP_NAME, recordedMethods } from './firebase.ts';

const userOf = (phoneNumber: string) => ({
  uid: phoneNumber,
  phoneNumber,
  providerData: [{ providerId: 'phone' }],
  metadata: {},
});

/** Firebase's phone sign-in, with the codes and tokens of the journey's server. */
export default function fakeSignIn(device: Device): void {
  const { options } = device;

  const post = <Result>(path: string, body: object) => device.deliver(request<Result>(path, body));

  async function request<Result>(path: string, body: object): Promise<Result> {
    const url = `${options.server.url}/sign-in/${path}`;
    const response = await fetch(url, { method: 'POST', body: JSON.stringify(body) });
    const result = await response.json();
    if (response.ok) return result;
    // The library adds the prefix "auth/" itself.
    const userInfo = { code: result.code.replace('auth/', ''), message: result.message };
    throw Object.assign(new Error(result.message), { userInfo });
  }

  async function verifyPhoneNumber(appName: string, phoneNumber: string, requestKey: string) {
    const emit = (type: string, state: object) =>
      device.emit('rnfb_phone_auth_state_changed', { appName, requestKey, type, state });
    try {
      const { verificationId, retrievedCode: code } = await post<{
        verificationId: string;
        retrievedCode?: string;
      }>('send-code', { phoneNumber });
      emit('onCodeSent', { verificationId });
      if (code && options.os === 'android') {
        emit('onVerificationComplete', { verificationId, code });
      }
    } catch (error) {
      emit('onVerificationFailed', { error: (error as { userInfo: object }).userInfo });
    }
  }

  device.addNativeModule(
    'NativeRNFBTurboAuth',
    {
      ...recordedMethods(device, 'Auth', [
        'addAuthStateListener',
        'addIdTokenListener',
        'configureAuthDomain',
        'setAppVerificationDisabledForTesting',
      ]),
      getIdToken: async (_app: string, forceRefresh: boolean) => {
        const current = options.session;
        if (current && forceRefresh) Object.assign(current, await post('renew', current));
        return current?.token;
      },
      verifyPhoneNumber,
      signInWithCredential: async (
        _app: string,
        _provider: string,
        verificationId: string,
        code: string,
      ) => {
        const session = await post<SignInSession>('confirm', { verificationId, code });
        options.session = session;
        return { user: userOf(session.phoneNumber) };
      },
      signOut: async () => {
        options.session = undefined;
      },
    },
    {
      APP_LANGUAGE: {},
      APP_USER: options.session ? { [FIREBASE_APP_NAME]: userOf(options.session.phoneNumber) } : {},
    },
  );
}
