import { useStaticContentsQuery } from '@/api/operations.generated';

/** The HTML fragments that the app asks `staticContents` for. */
export const StaticContentCodes = {
  TermsOfService: 'terms_of_service',
  PrivacyPolicy: 'privacy_policy',
  ReferralProgram: 'referral_program',
  ProductDisclaimer: 'product_disclaimer',
} as const;

interface StaticContentOptions {
  fetchPolicy: 'no-cache' | 'cache-first' | 'cache-and-network';
  skip?: boolean;
}

/** The server's HTML fragment for a code; empty until it arrives, and when there is none. */
export function useStaticContent(code: string, options: StaticContentOptions) {
  const variables = { where: { code } };
  const { data, error, loading, refetch } = useStaticContentsQuery({ variables, ...options });
  const html = data?.staticContents?.[0]?.content?.html ?? '';
  return { html, error, loading, retry: () => void refetch() };
}
