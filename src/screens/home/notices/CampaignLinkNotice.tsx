import { useText } from '@/i18n/useText';
import type { CampaignLinkFailure } from '@/navigation/useDefferedCampaignLink';
import { FloatingToast } from '@/ui';

interface CampaignLinkNoticeProps {
  failure?: CampaignLinkFailure;
  onClose: () => void;
}

/** Says why the link of a campaign has only led to home. */
export function CampaignLinkNotice({ failure, onClose }: CampaignLinkNoticeProps) {
  const t = useText();
  const texts = {
    unavailable: t("This campaign isn't available to you at the moment."),
    unknown: t('The service is unavailable at the moment, please try again.'),
  };
  return (
    <FloatingToast
      kind="warning"
      visible={failure !== undefined}
      text={failure && texts[failure]}
      handleClose={onClose}
    />
  );
}
