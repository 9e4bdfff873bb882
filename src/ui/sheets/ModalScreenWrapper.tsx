import { FullScreenModalWrapper, type FullScreenModalWrapperProps } from './FullScreenModalWrapper';
import {
  PartialScreenModalWrapper,
  type PartialScreenModalWrapperProps,
} from './PartialScreenModalWrapper';

interface ModalScreenWrapperProps
  extends FullScreenModalWrapperProps, PartialScreenModalWrapperProps {
  isFullScreen?: boolean;
}

/** Frames a screen that is presented as a sheet; the screen decides what closing means. */
export function ModalScreenWrapper({ isFullScreen = false, ...props }: ModalScreenWrapperProps) {
  return isFullScreen ? (
    <FullScreenModalWrapper {...props} />
  ) : (
    <PartialScreenModalWrapper {...props} />
  );
}
