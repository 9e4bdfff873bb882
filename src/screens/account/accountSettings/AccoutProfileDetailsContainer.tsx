import { type ComponentRef, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { ScreenStyles, TOAST_BOTTOM_OFFSET } from '@/navigation/tabBarLayout';
import { USABLE_HEIGHT } from '@/platform/constants';
import { KeyboardAvoidingView } from '@/platform/device/KeyboardAvoidingView';
import { LoggedIn } from '@/session/LoggedIn';
import { GeneralButton, LoaderModal, Toast } from '@/ui';
import { Colors, Styles, vp } from '@/ui/theme';
import { MENU_MARGIN } from '../menuStyles';
import { AccountProfileDetails } from './AccountProfileDetails';
import { DisableAccount } from './DisableAccount';
import { useProfileForm } from './useProfileForm';

/** From the top of the Save button to the bottom edge: about the height of a keyboard. */
const SAVE_BUTTON_ROOM = USABLE_HEIGHT / 2.85;

export function AccoutProfileDetailsContainer() {
  const t = useText();
  const form = useProfileForm();
  const isEditing = Object.values(form.editing).includes(true);
  const hasFailed = form.result === 'failed';
  const scrollView = useRef<ComponentRef<typeof ScrollView>>(null);

  return (
    <>
      <KeyboardAvoidingView style={Styles.flex1}>
        <ScrollView
          ref={scrollView}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[
            styles.content,
            isEditing ? styles.aboveSaveButton : ScreenStyles.tabBarBottomScreenPadding,
          ]}
        >
          <AccountProfileDetails
            form={form}
            // To the top, where neither the keyboard nor the Save button covers it.
            onLastFieldEdited={(y) => scrollView.current?.scrollTo({ y })}
          />
          <LoggedIn>
            <DisableAccount />
          </LoggedIn>
        </ScrollView>
      </KeyboardAvoidingView>
      {isEditing && (
        <KeyboardAvoidingView style={[StyleSheet.absoluteFill, styles.saveFrame]}>
          <View style={styles.aboveSave} />
          <GeneralButton label={t('Save')} disabled={!form.canSave} onPress={form.save} />
        </KeyboardAvoidingView>
      )}
      <Toast
        kind={hasFailed ? 'error' : 'success'}
        visible={form.result !== undefined}
        text={
          hasFailed
            ? t('Something went wrong. Please try again later.')
            : t('Profile updated successfully')
        }
        shouldShowX
        autoClose
        handleClose={form.dismissResult}
        style={[styles.floating, styles.toast]}
        containerStyle={!hasFailed && styles.success}
      />
      <LoaderModal visible={form.isSaving} />
    </>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: MENU_MARGIN, paddingTop: vp(12) },
  aboveSaveButton: { paddingBottom: SAVE_BUTTON_ROOM + vp(16) },
  floating: { position: 'absolute', paddingHorizontal: MENU_MARGIN },
  saveFrame: { paddingHorizontal: MENU_MARGIN, pointerEvents: 'box-none' },
  // Shrinks when the keyboard is taller than the room below.
  aboveSave: { flexShrink: 1, height: USABLE_HEIGHT - SAVE_BUTTON_ROOM, pointerEvents: 'none' },
  toast: { bottom: TOAST_BOTTOM_OFFSET },
  success: { backgroundColor: Colors.accentPrimary300 },
});
