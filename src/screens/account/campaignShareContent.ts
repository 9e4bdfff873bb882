import { type IntlShape, useIntl } from 'react-intl';
import { buildCampaignUniversalLink } from '@/navigation/universalLinks';
import { APP_NAME } from '@/state/enums/appNames';

export function buildCampaignShareContent(
  campaignId: string,
  formatMessage: IntlShape['formatMessage'],
) {
  const title = formatMessage(
    { id: 'tBTBxD', defaultMessage: 'Check out what I found on {appName}' },
    { appName: APP_NAME },
  );
  return {
    title,
    message: `${title}\n${buildCampaignUniversalLink(campaignId)}`,
    dialogTitle: formatMessage({ id: 'qCGZhU', defaultMessage: 'Sharing Options' }),
    subject: title,
  };
}

export const useCampaignShareContent = (campaignId: string) =>
  buildCampaignShareContent(campaignId, useIntl().formatMessage);
