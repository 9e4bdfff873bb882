import { type IntlShape } from 'react-intl';
import { APP_NAME } from '@/i18n/appNames';
import { useText } from '@/i18n/useText';
import {
  buildCampaignUniversalLink,
  buildReferalCodeUniversalLink,
} from '@/navigation/universalLinks';
import { accountMessages } from './messages';

type FormatMessage = IntlShape['formatMessage'];

export interface ShareSheetContent {
  title: string;
  message: string;
  /** The title of Android's chooser. */
  dialogTitle: string;
  /** The subject line, when the target is e-mail. */
  subject: string;
}

function buildCampaignShareContent(
  campaignId: string,
  formatMessage: FormatMessage,
): ShareSheetContent {
  const title = formatMessage(
    { defaultMessage: 'Check out what I found on {appName}' },
    { appName: APP_NAME },
  );
  return {
    title,
    message: `${title}\n${buildCampaignUniversalLink(campaignId)}`,
    dialogTitle: formatMessage(accountMessages.sharingOptions),
    subject: title,
  };
}

function buildReferalCodeShareContentData(
  code: string,
  link: string,
  formatMessage: FormatMessage,
) {
  const text = formatMessage(
    {
      defaultMessage:
        'Use my code {referralCode} at checkout to get a discount on your first order. Download the {appName} app here:',
    },
    { referralCode: code, appName: APP_NAME },
  );
  const message = `${text} ${link}`;
  return { title: message, message };
}

function buildReferalCodeShareContent(
  code: string,
  formatMessage: FormatMessage,
): ShareSheetContent {
  const link = buildReferalCodeUniversalLink(code);
  const { title, message } = buildReferalCodeShareContentData(code, link, formatMessage);
  const dialogTitle = formatMessage(accountMessages.sharingOptions);
  return { title, message, dialogTitle, subject: title };
}

export function useCampaignShareContent(campaignId: string) {
  const t = useText();
  return buildCampaignShareContent(campaignId, t);
}

export function useReferalCodeShareContent(code: string) {
  const t = useText();
  return buildReferalCodeShareContent(code, t);
}
