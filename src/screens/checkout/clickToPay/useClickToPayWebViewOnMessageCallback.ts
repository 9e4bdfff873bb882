import { useCloseSheet } from '@/navigation/useCloseSheet';
import { ClickToPayFlowStatus } from '@/orders/active/activeOrderRecords';
import { setClickToPayFlowStatus } from '@/orders/active/activeOrdersSlice';
import type { WebViewMessageEvent } from '@/platform/webView/webViewTypes';
import { useAppDispatch } from '@/state/access';
import { AppStorage } from '@/state/storage/storage';
import { useClickToPayScreenNavigation } from './ClickToPayScreenNavigation';
import { ClickToPayWebViewMessageStatus, parseWebViewMessageEvent } from './webViewMessages';

export function useClickToPayWebViewOnMessageCallback(orderId?: string) {
  const dispatch = useAppDispatch();
  const closeSheet = useCloseSheet();
  const { navigateToClickToPaySignUpScreen } = useClickToPayScreenNavigation();

  return (event: WebViewMessageEvent): void => {
    const { status, email, brand } = parseWebViewMessageEvent(event) ?? {};
    switch (status) {
      case ClickToPayWebViewMessageStatus.SUCCESS: {
        const payload = ClickToPayFlowStatus.WAITING_PAYMENT_CONFIRMATION;
        if (orderId) dispatch(setClickToPayFlowStatus({ orderId, payload }));
        closeSheet();
        break;
      }
      case ClickToPayWebViewMessageStatus.EMAIL_CHANGED:
        if (email) void AppStorage.setClickToPayEmail(email);
        break;
      case ClickToPayWebViewMessageStatus.SIGN_UP:
        navigateToClickToPaySignUpScreen({ brand: brand ?? 'Visa' });
        break;
      default:
        break;
    }
  };
}
