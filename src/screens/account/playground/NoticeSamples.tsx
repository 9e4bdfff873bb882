/*
 * Shows the four kinds of toast side by side as fixed, visible examples. The warning replaces the
 * icon, and the error adds a close button whose handler does nothing, so the toast stays on the
 * page.
 */
import { Toast, ToastIcon } from '@/ui';
import { Sample } from './Sample';

const ignore = () => undefined;

export function NoticeSamples() {
  return (
    <Sample title="Notices">
      <Toast kind="info" visible text="Your address has a delivery note." />
      <Toast kind="success" visible text="The coupon is in your cart." />
      <Toast
        kind="warning"
        visible
        iconName={ToastIcon.notificationSevereWeather}
        text="Rain: your order may take longer."
      />
      <Toast
        kind="error"
        visible
        shouldShowX
        handleClose={ignore}
        text="We could not charge your card. Try again or choose another one."
      />
    </Sample>
  );
}
