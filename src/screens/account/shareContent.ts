import { APP_NAME } from '@/i18n/appNames';
import { useText } from '@/i18n/useText';
import {
  buildCampaignUniversalLink,
  buildReferalCodeUniversalLink,
} from '@/navigation/universalLinks';
import { accountMessages } from './messages';

interface ShareSheetContent {
  title: string;
  message: string;
  /** The title of Android's chooser. */
  dialogTitle: string;
  /** The subject line, when the target is e-mail. */
  subject: string;
}

export function useCampaignShareContent(campaignId: string): ShareSheetContent {
  const t = useText();
  const title = t('Check out what I found on {appName}', { appName: APP_NAME });
  return {
    title,
    message: `${title}\n${buildCampaignUniversalLink(campaignId)}`,
    dialogTitle: t(accountMessages.sharingOptions),
    subject: title,
  };
}

export function useReferalCodeShareContent(code: string): ShareSheetContent {
  const t = useText();
  const text = t(
    'Use my code {referralCode} at checkout to get a discount on your first order. Download the {appName} app here:',
    { referralCode: code, appName: APP_NAME },
  );
  const message = `${text} ${buildReferalCodeUniversalLink(code)}`;
  return {
    title: message,
    message,
    dialogTitle: t(accountMessages.sharingOptions),
    subject: message,
  };
}
