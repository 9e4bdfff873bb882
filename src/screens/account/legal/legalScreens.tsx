import { useIntl } from 'react-intl';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { StaticContentCodes } from '@/state/enums/staticContentCodes';
import { generateTestID } from '@/ui';
import { StaticContentContainer } from './StaticContentContainer';

export function PrivacyPolicyScreen() {
  const { formatMessage } = useIntl();
  const close = useCloseSheet();
  return (
    <StaticContentContainer
      title={formatMessage({ id: 'V4xxrx', defaultMessage: 'Privacy Policy' })}
      code={StaticContentCodes.PrivacyPolicy}
      titleProps={generateTestID('privacy-policy-header')}
      onClose={() => requestAnimationFrame(close)}
    />
  );
}

export function TermsOfUseScreen() {
  const { formatMessage } = useIntl();
  const close = useCloseSheet();
  return (
    <StaticContentContainer
      title={formatMessage({ id: 'G+guRK', defaultMessage: 'Terms of Use' })}
      code={StaticContentCodes.TermsOfService}
      titleProps={generateTestID('terms-of-service-header')}
      onClose={() => requestAnimationFrame(close)}
    />
  );
}
