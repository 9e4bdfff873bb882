import { useState } from 'react';
import type { QueryResult } from '@/api/client/useQuery';

/** A query's data, and until the next text's has arrived, that of the text before. */
export function useShownResponse<Data>({ data, loading }: QueryResult<Data>): Data | undefined {
  const [last, setLast] = useState(data);
  const shown = loading ? last : data;
  if (shown !== last) setLast(shown);
  return shown;
}
