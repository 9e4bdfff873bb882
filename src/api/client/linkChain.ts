import { ApolloLink, CombinedGraphQLErrors, ServerError } from '@apollo/client';
import { SetContextLink } from '@apollo/client/link/context';
import { ErrorLink } from '@apollo/client/link/error';
import { RetryLink } from '@apollo/client/link/retry';
import { TimeoutError, throwError } from 'rxjs';
import { buildSettings } from '@/platform/buildSettings';
import { getState } from '@/state/access';
import { selectApiUrl, selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import { redactedJson, redactedMessage } from '@/state/log/redact';
import { selectSessionId } from '@/state/session/sessionSelectors';
import { getAuthToken } from '@/state/user/authToken';
import { selectIsGuest } from '@/state/user/userSelectors';
import { emptyResponseLink } from './emptyResponseLink';
import { httpLink } from './httpLink';
import { isForHubConfig } from './isForHubConfig';
import { ruleOf } from './operationRules';
import { refusedTokenLink } from './refusedTokenLink';
import { createRepeatingLink } from './repeatingLink';
import { requestLoggerLink } from './requestLoggerLink';
import { createSharingLink } from './sharingLink';
import { signOutLink } from './signOutLink';
import { textLimitLink } from './textLimitLink';
import { timeoutLink } from './timeoutLink';

const MAX_ATTEMPTS = 3;

/** For a request that a later one has overtaken while it waited to be repeated. */
const isOutdated = (operation: ApolloLink.Operation): boolean =>
  operation.getContext().isOutdated?.() === true;

const outdatedLink = new ApolloLink((operation, forward) =>
  isOutdated(operation)
    ? throwError(() => new Error('A later request counts'))
    : forward(operation),
);

/** A request passes the links in order; its response passes them in reverse. */
export function createLinkChain({ APP_BRAND, ENV, HUBCONFIG_URL } = buildSettings): ApolloLink {
  const isDevelopment = ENV === 'DEVELOPMENT';

  const retryLink = new RetryLink({
    delay: { initial: 700, jitter: true },
    attempts: (attempt, operation, error) => {
      const { operationName } = operation;
      const { mayRepeat, limitsMs } = ruleOf(operationName);
      if (!mayRepeat || attempt >= MAX_ATTEMPTS || isOutdated(operation)) return false;
      if (error instanceof TimeoutError && attempt >= limitsMs.length) return false;
      operation.setContext({ attempt });
      LOG.debug(`retry network request for ${operationName}`);
      return true;
    },
  });

  const errorLoggingLink = new ErrorLink(({ error, operation }) => {
    const warn = (kind: string, message: string) =>
      LOG.warn(
        `[${kind} error] operationName:${operation.operationName} message:${redactedMessage(String(message), operation.variables)} variables:${redactedJson(operation.variables)}`,
      );
    const isGraphqlError = CombinedGraphQLErrors.is(error);
    for (const { message } of isGraphqlError ? error.errors : errorsInBody(error)) {
      warn('graphql', message);
    }
    if (!isGraphqlError) warn('network', error.message);
  });

  const authorizationLink = new SetContextLink(async ({ headers }) => {
    // A guest's requests carry none, even while the last customer's is still being removed.
    const token = selectIsGuest(getState()) ? undefined : await getAuthToken();
    return { headers: { ...(token && { authorization: token }), ...headers } };
  });

  const sessionLink = headersLink(({ operationName }, headers) =>
    isForHubConfig(operationName)
      ? headers
      : { ...headers, 'X-TOPSORT-ID': selectSessionId(getState()) },
  );

  const brandLink = headersLink((_operation, headers) => ({
    'X-BRAND-NAME': APP_BRAND,
    'X-ASSORTMENT-TYPE': selectIsTovuPlusModeSelected(getState()) ? 'plus' : 'core',
    ...headers,
  }));

  // The country API's address comes from a response, so the token is sent over https only.
  const mayGetToken = (uri: string) => isDevelopment || uri.startsWith('https://');

  const endpointLink = new ApolloLink((operation, forward) => {
    const uri = isForHubConfig(operation.operationName) ? HUBCONFIG_URL : selectApiUrl(getState());
    operation.setContext(({ headers: { authorization, ...headers } = {} as Headers }) => ({
      uri,
      headers: authorization && mayGetToken(uri) ? { ...headers, authorization } : headers,
    }));
    return forward(operation);
  });

  return ApolloLink.from([
    signOutLink,
    retryLink,
    outdatedLink,
    errorLoggingLink,
    authorizationLink,
    refusedTokenLink,
    sessionLink,
    ...(APP_BRAND ? [brandLink] : []),
    ...(isDevelopment ? [requestLoggerLink] : []),
    endpointLink,
    createSharingLink(),
    createRepeatingLink(),
    timeoutLink,
    emptyResponseLink,
    textLimitLink,
    httpLink,
  ]);
}

type Headers = Record<string, string>;

const headersLink = (change: (operation: ApolloLink.Operation, headers: Headers) => Headers) =>
  new ApolloLink((operation, forward) => {
    operation.setContext(({ headers = {} }) => ({ headers: change(operation, headers) }));
    return forward(operation);
  });

/** A response with an error status may still carry GraphQL errors in its body. */
function errorsInBody(error: unknown): { message: string }[] {
  if (!ServerError.is(error)) return [];
  try {
    const { errors } = JSON.parse(error.bodyText);
    return Array.isArray(errors) ? errors : [];
  } catch {
    return [];
  }
}
