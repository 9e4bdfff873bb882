import type { PropsWithChildren, ReactNode } from 'react';
import { useAppSelector } from '@/state/access';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';

/** Shows its content while somebody is signed in, and the fallback, if any, otherwise. */
export function LoggedIn({
  children,
  fallbackComponent,
}: PropsWithChildren<{ fallbackComponent?: ReactNode }>): ReactNode {
  return useAppSelector(selectIsLoggedIn) ? children : fallbackComponent;
}
