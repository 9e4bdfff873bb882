import { Toast, ToastIcon } from '@/ui';
import { Colors } from '@/ui/theme';
import { Sample } from './Sample';

const ignore = () => undefined;

const NOTICES = [
  ['info', 'Your address has a delivery note.', Colors.supportPrimary50],
  ['successful', 'The coupon is in your cart.', Colors.systemSuccess50],
  ['notificationSevereWeather', 'Rain: your order may take longer.', Colors.highlightPrimary50],
] as const;

export function NoticeSamples() {
  return (
    <Sample title="Notices">
      {NOTICES.map(([icon, text, backgroundColor]) => (
        <Toast
          key={icon}
          visible
          iconName={ToastIcon[icon]}
          text={text}
          containerStyle={{ backgroundColor }}
        />
      ))}
      <Toast
        visible
        shouldShowX
        handleClose={ignore}
        iconName={ToastIcon.notificationError}
        iconColor={Colors.systemError400}
        text="We could not charge your card. Try again or choose another one."
        containerStyle={{ backgroundColor: Colors.systemError100 }}
      />
    </Sample>
  );
}
