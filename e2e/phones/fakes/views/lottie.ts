import type { Device } from '../../runtime/Device.ts';

/** Short, so that no journey waits for the splash, yet long enough to be seen. */
const ANIMATION_MS = 200;

export default function fakeLottie(device: Device): void {
  device.views.behaviours.set('LottieAnimationView', (view) => {
    if (view.props.loop) return;
    device.views.sendLater(view, 'topAnimationFinish', { isCancelled: false }, ANIMATION_MS);
  });
}
