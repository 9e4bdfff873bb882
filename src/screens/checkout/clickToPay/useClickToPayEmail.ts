import { useLoaded } from '@/lib/useLoaded';
import { useAppSelector } from '@/state/access';
import { AppStorage } from '@/state/storage/storage';
import { selectUser } from '@/state/user/userSelectors';

export interface ClickToPayEmailState {
  status: 'loading' | 'loaded';
  encodedEmail?: string;
  /** The e-mail is the one that the customer last used on the payment page. */
  isEmailFromCTP?: boolean;
}

/** Reads the stored e-mail only once, so that a change on the page does not reload the page. */
export function useClickToPayEmail(): ClickToPayEmailState {
  const accountEmail = useAppSelector((state) => selectUser(state).email);
  const stored = useLoaded(AppStorage.getClickToPayEmail);

  if (stored === undefined) return { status: 'loading' };
  const email = (stored || accountEmail)?.trim();
  if (!email) return { status: 'loaded' };
  return {
    status: 'loaded',
    encodedEmail: encodeURIComponent(email),
    isEmailFromCTP: Boolean(stored),
  };
}
