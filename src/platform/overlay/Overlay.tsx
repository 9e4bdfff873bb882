import { Modal } from 'react-native';
import { type OverlayProps, modalProps } from './overlayProps';

/** Shows its children over the whole app. */
export const Overlay = (props: OverlayProps) => <Modal {...props} {...modalProps} />;
