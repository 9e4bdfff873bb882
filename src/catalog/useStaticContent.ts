import { useStaticContentsQuery } from '@/api/operations.generated';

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
