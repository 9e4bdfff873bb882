import type { PropsWithChildren, ReactNode } from 'react';
import { useText } from '@/i18n/useText';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { selectIsCustomerUnknown, selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { useRequest } from '@/state/useRequest';
import { LoadedContent } from '@/ui';
import { restoreUser } from './initAppState';

interface LoggedInProps {
  /** What guests see. */
  fallbackComponent?: ReactNode;
}

/** Renders `children` for a signed-in customer only. */
export function LoggedIn({ children, fallbackComponent }: PropsWithChildren<LoggedInProps>) {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const isUnknown = useAppSelector(selectIsCustomerUnknown);
  if (isLoggedIn) return children;
  return isUnknown && fallbackComponent ? <AccountFailure /> : fallbackComponent;
}

function AccountFailure() {
  const t = useText();
  const dispatch = useAppDispatch();
  const [retry, isLoading] = useRequest(() => dispatch(restoreUser()));
  return (
    <LoadedContent
      isEmpty
      isLoading={isLoading}
      error
      onRetry={retry}
      failureText={t("We couldn't load your account")}
    />
  );
}
