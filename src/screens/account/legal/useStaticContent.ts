import { useEffect } from 'react';
import { useStaticContentsLazyQuery } from '@/api/operations.generated';

/** The server's HTML fragment for a code; empty until it arrives, and when there is none. */
export function useStaticContent(code: string, fetchPolicy: 'no-cache' | 'cache-and-network') {
  const [load, { data, error }] = useStaticContentsLazyQuery({ fetchPolicy });
  useEffect(() => void load({ variables: { where: { code } } }), [load, code]);
  return { html: data?.staticContents[0]?.content?.html ?? '', error };
}
