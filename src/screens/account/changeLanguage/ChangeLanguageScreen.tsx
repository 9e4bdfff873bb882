import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { setLocaleConfig } from '@/session/localeActions';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { selectLocaleConfig } from '@/state/session/sessionSelectors';
import { useRequest } from '@/state/useRequest';
import { GeneralButton, Sheet } from '@/ui';
import { vp } from '@/ui/theme';
import { LanguageItemRow, type LanguageOption } from './LanguageItemRow';

/** Each title is in its own language, so that it can be found from any other. */
const LANGUAGES: LanguageOption[] = [
  { title: 'Português (BR)', locale: 'pt-BR', languageCode: 'pt' },
  { title: 'English (US)', locale: 'en-US', languageCode: 'en' },
];

export function ChangeLanguageScreen() {
  const t = useText();
  const dispatch = useAppDispatch();
  const close = useCloseSheet();
  const current = useAppSelector(selectLocaleConfig);
  const [pending, setPending] = useState(current);
  const [save] = useRequest(() => dispatch(setLocaleConfig(pending)), { onDone: close });
  const title = t('Language');

  return (
    <Sheet
      title={title}
      scrollEnabled={false}
      onClose={close}
      footer={
        <GeneralButton
          label={t('Confirm')}
          disabled={pending.locale === current.locale}
          onPress={save}
        />
      }
    >
      <View role="radiogroup" accessibilityLabel={title} style={styles.options}>
        {LANGUAGES.map((language) => (
          <LanguageItemRow
            key={language.locale}
            data={language}
            selected={language.locale === pending.locale}
            onPress={({ locale, languageCode }) => setPending({ locale, languageCode })}
          />
        ))}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  options: { gap: vp(4), paddingVertical: vp(10), paddingHorizontal: vp(16) },
});
