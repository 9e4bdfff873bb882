import { useState } from 'react';
import { useText } from '@/i18n/useText';
import { FloatingToast } from '@/ui';

interface OutdatedNoticeProps {
  isOutdated: boolean;
  /** How far above the screen's bottom edge it floats. */
  bottom: number;
}

/**
 * Says that what is shown of an order may be old; the polls go on. It comes and goes with them, so it
 * floats: in the page, it would move the buttons each time.
 */
export function OutdatedNotice({ isOutdated, bottom }: OutdatedNoticeProps) {
  const t = useText();
  const [isClosed, setIsClosed] = useState(false);
  if (isClosed && !isOutdated) setIsClosed(false);
  return (
    <FloatingToast
      kind="warning"
      visible={isOutdated && !isClosed}
      text={t("We couldn't refresh this page. We'll keep trying.")}
      handleClose={() => setIsClosed(true)}
      bottom={bottom}
    />
  );
}
