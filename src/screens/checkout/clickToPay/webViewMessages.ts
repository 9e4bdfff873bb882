import { buildSettings } from '@/platform/buildSettings';
import type { WebViewMessageEvent } from '@/platform/webView/webViewTypes';
import { LOG } from '@/state/log/logger';

export const ClickToPayWebViewMessageStatus = {
  SUCCESS: 'success',
  EMAIL_CHANGED: 'email_changed',
  SIGN_UP: 'sign_up',
} as const;

export interface ClickToPayWebViewMessage {
  status?: string;
  email?: string;
  brand?: string;
}

function isPaymentPage(url: string): boolean {
  try {
    return new URL(url).origin === new URL(buildSettings.CLICK_TO_PAY_WEB_VIEW).origin;
  } catch {
    return false;
  }
}

const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** Undefined for a message that is not JSON, or that a page of another origin has posted. */
export function parseWebViewMessageEvent({
  nativeEvent: { data, url },
}: WebViewMessageEvent): ClickToPayWebViewMessage | undefined {
  if (!isPaymentPage(url)) {
    LOG.warn('Dropped a Click-to-Pay message from another origin');
    return undefined;
  }
  try {
    const message = JSON.parse(data);
    if (!message) return undefined;
    return {
      status: textOf(message.status),
      email: textOf(message.email),
      brand: textOf(message.brand),
    };
  } catch (error) {
    LOG.error(`Error parsing message coming from Click-to-Pay web view ${String(error)}`);
    return undefined;
  }
}
