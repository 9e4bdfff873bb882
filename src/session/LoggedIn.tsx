import type { PropsWithChildren, ReactNode } from 'react';
import { useAppSelector } from '@/state/access';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';

/** Renders `children` for a signed-in user, otherwise `fallbackComponent`. */
export function LoggedIn({
  children,
  fallbackComponent,
}: PropsWithChildren<{ fallbackComponent?: ReactNode }>): ReactNode {
  return useAppSelector(selectIsLoggedIn) ? children : fallbackComponent;
}
