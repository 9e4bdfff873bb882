/*
 * Two legal screens that differ only in title, content code and test ID. Each translates its
 * title, takes the close handler from navigation and leaves loading, errors and layout to
 * StaticContentContainer. The code decides which text is fetched; the title is independent of it.
 */
import { StaticContentCodes } from '@/catalog/useStaticContent';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { generateTestID } from '@/ui';
import { StaticContentContainer } from './StaticContentContainer';

export function PrivacyPolicyScreen() {
  const t = useText();
  const close = useCloseSheet();
  return (
    <StaticContentContainer
      title={t('Privacy Policy')}
      code={StaticContentCodes.PrivacyPolicy}
      titleProps={generateTestID('privacy-policy-header')}
      onClose={close}
    />
  );
}

export function TermsOfUseScreen() {
  const t = useText();
  const close = useCloseSheet();
  return (
    <StaticContentContainer
      title={t('Terms of Use')}
      code={StaticContentCodes.TermsOfService}
      titleProps={generateTestID('terms-of-service-header')}
      onClose={close}
    />
  );
}
