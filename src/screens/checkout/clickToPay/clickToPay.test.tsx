import { act, screen, waitFor } from '@testing-library/react';
import { expect, it, onTestFinished, vi } from 'vitest';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { buildSettings } from '@/platform/buildSettings';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { AppStorage } from '@/state/storage/storage';
import { doubleTap } from '@/testing/formActions';
import { renderHookWithApp, renderWithApp } from '@/testing/renderWithApp';
import { FinishOrderOnAppFooter } from '../clickToPaySignUp/FinishOrderOnAppFooter';
import { useClickToPayWebViewOnNavigationStateChange } from '../clickToPaySignUp/useClickToPayWebViewOnNavigationStateChange';
import { ClickToPayScreen } from './ClickToPayScreen';
import { useClickToPayWebViewSource } from './useClickToPayWebViewSource';

const adyenSession = { sessionId: 'id+1', sessionData: 'a+b/c==' };
const pageOrigin = new URL(buildSettings.CLICK_TO_PAY_WEB_VIEW).origin;

it.each([
  [undefined, undefined, ''],
  ['a+b@tovu.test', undefined, '&email=a%2Bb%40tovu.test&isEmailFromCTP=false'],
  ['a@tovu.test', 'b@tovu.test', '&email=b%40tovu.test&isEmailFromCTP=true'],
])('builds the address for the account’s %s and the stored %s', async (email, stored, rest) => {
  onTestFinished(() => localStorage.clear());
  if (stored) await AppStorage.setClickToPayEmail(stored);
  const webViewUri = 'https://pay.test/language_code/language_code/';
  const { result } = await renderHookWithApp(
    () => useClickToPayWebViewSource({ adyenSession, webViewUri }),
    {
      state: {
        user: { email },
        session: { localeConfig: { locale: 'es-MX', languageCode: 'es' } },
      },
    },
  );
  expect(result.current?.uri).toBe(
    `https://pay.test/es/language_code/?session-data=a+b/c==&session-id=id+1${rest}`,
  );
});

async function openSheet() {
  onTestFinished(() => localStorage.clear());
  const app = await renderWithApp(<ClickToPayScreen />, {
    params: { orderId: '1', adyenSession },
    screens: { ClickToPaySignUpScreen: () => null },
  });
  const frame = await screen.findByTitle<HTMLIFrameElement>('Click to Pay');
  const post = (data: string, sender: MessageEventInit = {}) =>
    act(async () => {
      const event = { data, origin: pageOrigin, source: frame.contentWindow, ...sender };
      window.dispatchEvent(new MessageEvent('message', event));
    });
  return { ...app, post };
}

it('stores a changed e-mail only when the payment page itself reports it', async () => {
  const { post, openRoutes } = await openSheet();
  const changed = JSON.stringify({ status: 'email_changed', email: 'new@tovu.test' });
  await post(changed, { origin: 'https://elsewhere.test' });
  await post(changed, { source: window });
  for (const noise of ['null', '5', '{}', 'not JSON', '{"status":"email_changed"}'])
    await post(noise);
  expect(await AppStorage.getClickToPayEmail()).toBeNull();

  await post(changed);
  expect(await AppStorage.getClickToPayEmail()).toBe('new@tovu.test');
  await post('{"status":"success"}');
  await waitFor(() => expect(openRoutes()).toEqual(['ScreenBelow']));
});

it('gives its place to the sign-up, for Visa unless a brand is named', async () => {
  const { post, openRoutes } = await openSheet();
  await post('{"status":"sign_up"}');
  await waitFor(() => expect(openRoutes()).toEqual(['ScreenBelow', 'ClickToPaySignUpScreen']));
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ brand: 'Visa' });
});

it.each([
  [['visa/CardList'], true],
  [['visa/cardlist'], false],
  [['visa/profile/home'], false],
  [['mastercard/profile/home', 'mastercard/help'], true],
  [['mastercard/profile/home', 'mastercard/click-to-pay'], false],
])('after %j the sign-up is finished: %s', async (paths, isFinished) => {
  const { result } = await renderHookWithApp(useClickToPayWebViewOnNavigationStateChange);
  for (const path of paths)
    act(() => result.current.onNavigationStateChange({ url: `https://cards.test/${path}` }));
  const { isOutsideInternalFlow, addCreditCardFlowEnded } = result.current;
  expect(isOutsideInternalFlow && addCreditCardFlowEnded).toBe(isFinished);
});

it('reports the end of the sign-up once on a double tap', async () => {
  const track = vi.spyOn(AnalyticsService, 'trackFinishOrderOnAppClicked');
  const { openRoutes } = await renderWithApp(<FinishOrderOnAppFooter />);
  await doubleTap('Finish order on app');
  await waitFor(() => expect(openRoutes()).toEqual(['ScreenBelow']));
  expect(track).toHaveBeenCalledOnce();
});
