import type { RootStackParamList } from '@/navigation/routes';
import { buildSettings } from '@/platform/buildSettings';
import { useAppSelector } from '@/state/access';
import { selectLocaleConfig } from '@/state/session/sessionSelectors';
import { useClickToPayEmail } from './useClickToPayEmail';

interface SourceOptions extends Pick<RootStackParamList['ClickToPayScreen'], 'adyenSession'> {
  webViewUri?: string;
}

/** Encodes nothing: the payment page reads the session's values exactly as they stand. */
const parseToQueryParams = (params: Record<string, string | boolean | undefined>): string =>
  Object.entries(params)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${name}=${value}`)
    .join('&');

/** The payment page's address. It holds the session and the e-mail, so it must reach no log. */
export function useClickToPayWebViewSource({ adyenSession, webViewUri }: SourceOptions) {
  const languageCode = useAppSelector((state) => selectLocaleConfig(state).languageCode) ?? 'pt';
  const { status, encodedEmail, isEmailFromCTP } = useClickToPayEmail();
  if (status === 'loading') return undefined;

  const base = webViewUri ?? buildSettings.CLICK_TO_PAY_WEB_VIEW;
  const query = parseToQueryParams({
    'session-data': adyenSession?.sessionData,
    'session-id': adyenSession?.sessionId,
    email: encodedEmail,
    isEmailFromCTP,
  });
  return { uri: `${base.replace('/language_code/', `/${languageCode}/`)}?${query}` };
}
