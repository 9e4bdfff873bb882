/*
 * Three buttons that each open an overlay: a confirmation dialog, a bottom sheet and a tooltip.
 * Each sample owns its open flag, so they work independently; the button sets the flag and the
 * overlay's close callback clears it.
 */
import { useState } from 'react';
import { Modal, StyleSheet, Text } from 'react-native';
import Animated, { SlideInDown } from 'react-native-reanimated';
import { Backdrop, Button, ConfirmationModal, Icon, ModalScreenWrapper, Tooltip } from '@/ui';
import { Styles, Typography, vp } from '@/ui/theme';
import { Sample, SampleRow } from './Sample';

export function OverlaySamples() {
  return (
    <Sample title="Dialog, sheet and tooltip">
      <SampleRow>
        <DialogSample />
        <SheetSample />
        <TooltipSample />
      </SampleRow>
    </Sample>
  );
}

/**
 * Dismissing the dialog and pressing either of its buttons all run the same close, since there is
 * no cart to empty here.
 */
function DialogSample() {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <Button testID="playground-dialog" label="Dialog" onPress={() => setOpen(true)} />
      <ConfirmationModal
        open={isOpen}
        onClose={close}
        icon={<Icon name="cart-fail" size={vp(80)} />}
        title="Empty your cart?"
        subtitle="You can fill it again at any time."
        leftButton={{ label: 'Keep it', onPress: close }}
        rightButton={{ label: 'Empty it', onPress: close }}
      />
    </>
  );
}

/**
 * The backdrop starts visible with no entrance of its own, so it appears with the modal's fade,
 * while the panel slides up separately in 300 ms. Android's back button arrives through
 * onRequestClose and needs the same close as the backdrop.
 */
function SheetSample() {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <Button testID="playground-sheet" label="Sheet" onPress={() => setOpen(true)} />
      <Modal visible={isOpen} transparent animationType="fade" onRequestClose={close}>
        <Backdrop initialVisible enteringDuration={0} onPress={close} />
        <Animated.View entering={SlideInDown.duration(300)} style={[Styles.flex1, styles.sheet]}>
          <ModalScreenWrapper
            paddingTop={vp(320)}
            headerTitle="Choose a time"
            isHeaderTransparent={false}
            onBottomSheetClose={close}
          >
            <Text style={[Typography.body3, Styles.paddingHorizontal16]}>
              Today, 18:00 to 18:30
            </Text>
          </ModalScreenWrapper>
        </Animated.View>
      </Modal>
    </>
  );
}

function TooltipSample() {
  const [isOpen, setOpen] = useState(false);
  return (
    <Tooltip
      visible={isOpen}
      tooltipText="Six is all we have"
      width={vp(126)}
      onClose={() => setOpen(false)}
    >
      <Button testID="playground-tooltip" label="Tooltip" onPress={() => setOpen(true)} />
    </Tooltip>
  );
}

/**
 * The animated view lies over the backdrop. With box-none it takes no touches itself but its
 * children still do, so a press on its empty area can reach the backdrop.
 */
const styles = StyleSheet.create({ sheet: { pointerEvents: 'box-none' } });
