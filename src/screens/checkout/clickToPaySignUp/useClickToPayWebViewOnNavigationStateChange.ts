import { useState } from 'react';

const isEndPage = (url: string) =>
  (url.includes('mastercard') && url.includes('/profile/home')) ||
  (url.includes('visa') && url.includes('/CardList'));

/** Follows the sign-up by the addresses that the web view visits. */
export function useClickToPayWebViewOnNavigationStateChange() {
  const [isOutsideInternalFlow, setOutsideInternalFlow] = useState(false);
  const [addCreditCardFlowEnded, setFlowEnded] = useState(false);

  const onNavigationStateChange = ({ url }: { url: string }) => {
    setOutsideInternalFlow(url !== '' && !url.includes('/click-to-pay'));
    if (isEndPage(url)) setFlowEnded(true);
  };
  return { isOutsideInternalFlow, addCreditCardFlowEnded, onNavigationStateChange };
}
