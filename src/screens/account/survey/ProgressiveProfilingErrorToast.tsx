import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { selectCurrentUserSurvey } from '@/catalog/editorials/editorialsSelectors';
import { setCurrentUserSurvey } from '@/catalog/editorials/editorialsSlice';
import { useText } from '@/i18n/useText';
import { useStableCallback } from '@/lib/useStableCallback';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { Toast } from '@/ui';
import { vp } from '@/ui/theme';

/** Takes no room where it is mounted: it lies over what follows. */
export function ProgressiveProfilingErrorToast() {
  const t = useText();
  const dispatch = useAppDispatch();
  const record = useAppSelector(selectCurrentUserSurvey);
  const dismiss = useStableCallback(() => {
    if (record.hasError) dispatch(setCurrentUserSurvey({ ...record, hasError: false }));
  });
  useFocusEffect(useCallback(() => dismiss, [dismiss]));

  return (
    <View style={styles.anchor}>
      <Toast
        kind="error"
        visible={record.hasError}
        text={t('An error occurred while submitting your answer.')}
        shouldShowX
        handleClose={dismiss}
        style={styles.toast}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  anchor: { zIndex: 10 },
  toast: { position: 'absolute', top: vp(8), left: '5%', width: '90%' },
});
