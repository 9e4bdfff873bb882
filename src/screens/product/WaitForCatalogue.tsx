import type { ReactNode } from 'react';
import { loadMissingCatalogue } from '@/catalog/loadCatalogue';
import { selectIsCatalogueLate } from '@/catalog/productsSelectors';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { LoadedContent } from '@/ui';

/** Shows `children`, a skeleton, until the catalogue is late; then says so, with a way to ask again. */
export function WaitForCatalogue({ children }: { children?: ReactNode }) {
  const dispatch = useAppDispatch();
  return (
    <LoadedContent
      isLoading={!useAppSelector(selectIsCatalogueLate)}
      isEmpty
      loader={children ?? null}
      failureIcon="apple-empty-state"
      onRetry={() => void dispatch(loadMissingCatalogue())}
    />
  );
}
