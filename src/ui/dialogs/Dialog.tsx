import { type ReactNode, useEffect, useReducer, useRef } from 'react';
import { View } from 'react-native';
import { useStableCallback } from '@/lib/useStableCallback';
import { Overlay } from '@/platform/overlay/Overlay';
import { generateTestID } from '../generateTestID';
import { Styles } from '../theme/styles';
import { DialogContainer } from './DialogContainer';
import { useDialogTurn } from './dialogTurn';

interface DialogState {
  /** The layer around the dialog; it stays mounted until the exit animation ends. */
  modalVisibility: boolean;
  dialogVisibility: boolean;
}

type DialogAction = 'show' | 'hideDialog' | 'hideModal';

const changes: Record<DialogAction, Partial<DialogState>> = {
  show: { modalVisibility: true, dialogVisibility: true },
  hideDialog: { dialogVisibility: false },
  hideModal: { modalVisibility: false },
};

function reducer(state: DialogState, action: DialogAction): DialogState {
  return { ...state, ...changes[action] };
}

interface DialogProps {
  visible: boolean;
  /** The dialog has dismissed itself; the parent clears `visible`. */
  onDismiss?: () => void;
  /** Called after every dismissal, including the parent's, and on mounting a closed dialog. */
  onDialogDismissed?: () => void;
  ignoreBackgroundPress?: boolean;
  /** Replaces what Android's back button does, which is the same as a press on the background. */
  onBackPress?: () => void;
  overlayBackgroundColor?: string;
  useSafeArea?: boolean;
  /** Renders inline instead of over the whole app. */
  disableRenderingModal?: boolean;
  /** The dialog's accessible name. */
  accessibilityLabel?: string;
  testID?: string;
  children?: ReactNode;
}

/** Is shown once its screen is in front and the dialogs before it are closed. */
export function Dialog({
  visible,
  onDismiss,
  onDialogDismissed,
  ignoreBackgroundPress = false,
  onBackPress,
  overlayBackgroundColor,
  useSafeArea = false,
  disableRenderingModal = false,
  accessibilityLabel,
  testID,
  children,
}: DialogProps) {
  const [state, dispatch] = useReducer(reducer, {
    modalVisibility: visible,
    dialogVisibility: visible,
  });

  const isShown = useDialogTurn(state.modalVisibility);

  const openings = useRef(0);
  const dismiss = useStableCallback(() => {
    dispatch('hideModal');
    const opening = openings.current;
    requestAnimationFrame(() => {
      // Opened again since: reporting a dismissal now would make the parent close it.
      if (openings.current !== opening) return;
      if (visible) onDismiss?.();
      onDialogDismissed?.();
    });
  });

  useEffect(() => {
    if (visible) {
      openings.current += 1;
      dispatch('show');
    } else {
      dispatch('hideDialog');
      dismiss();
    }
  }, [visible, dismiss]);

  const pressBackground = () => {
    if (!ignoreBackgroundPress) dispatch('hideDialog');
  };

  return (
    <ModalDialogWrapper
      accessibilityLabel={accessibilityLabel}
      testID={testID}
      visible={isShown}
      onRequestClose={onBackPress ?? pressBackground}
      disableRenderingModal={disableRenderingModal}
    >
      <DialogContainer
        modalVisibility={isShown}
        dialogVisibility={state.dialogVisibility}
        testID={testID}
        useSafeArea={useSafeArea}
        overlayBackgroundColor={overlayBackgroundColor || 'rgba(32,48,60,0.6)'}
        onBackgroundPress={pressBackground}
        onDismiss={dismiss}
      >
        {children}
      </DialogContainer>
    </ModalDialogWrapper>
  );
}

interface ModalDialogWrapperProps {
  accessibilityLabel?: string;
  testID?: string;
  visible: boolean;
  onRequestClose: () => void;
  disableRenderingModal: boolean;
  children: ReactNode;
}

function ModalDialogWrapper({
  accessibilityLabel,
  testID,
  visible,
  onRequestClose,
  disableRenderingModal,
  children,
}: ModalDialogWrapperProps) {
  const identifier = testID && generateTestID(`${testID}.modal`);
  if (disableRenderingModal) {
    return (
      <View {...identifier} style={[Styles.fullSize, { pointerEvents: 'box-none' }]}>
        {children}
      </View>
    );
  }
  return (
    <Overlay
      accessibilityLabel={accessibilityLabel}
      {...identifier}
      visible={visible}
      onRequestClose={onRequestClose}
    >
      {children}
    </Overlay>
  );
}
