import { getLinkingConfig } from '@/navigation/linkPaths';
import { useHomeScreenName } from '@/navigation/useHomeScreenName';
import { buildSettings } from '@/platform/buildSettings';
import { getLaunchLink, subscribeToLinks } from '@/platform/navigation/links';
import { DEFAULT_PREFIX } from '@/platform/navigation/ownLinks';
import { LOG } from '@/state/log/logger';
import { redactedLink } from '@/state/log/redact';
import { getStateFromPath } from './getStateFromPath';
import { parseAppsFlyerLink } from './parseAppsFlyerLink';

const { APPSFLYER_DEEPLINK_HOST } = buildSettings;
const APPSFLYER_PREFIX = APPSFLYER_DEEPLINK_HOST && `https://${APPSFLYER_DEEPLINK_HOST}/`;

async function getInitialURL(): Promise<string | undefined> {
  const link = await getLaunchLink();
  if (!link) return undefined;
  LOG.info(`App is opened by using a deep link: ${redactedLink(link)}`);
  return parseAppsFlyerLink(link);
}

const subscribe = (listener: (link: string) => void) =>
  subscribeToLinks((link) => {
    LOG.info(`App received a deep link: ${redactedLink(link)}`);
    listener(parseAppsFlyerLink(link));
  });

/** The `linking` configuration of the navigation container. */
export function useLinking() {
  return {
    prefixes: [DEFAULT_PREFIX, APPSFLYER_PREFIX].filter(Boolean),
    config: getLinkingConfig(useHomeScreenName()),
    getInitialURL,
    subscribe,
    getStateFromPath,
  };
}
