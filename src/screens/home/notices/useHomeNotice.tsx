import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/state/access';
import { useStoreHourMessage } from '@/state/hub/deliveryModes';
import { selectHubEta } from '@/state/hub/hubSelectors';
import type { HubEta } from '@/state/hub/hubTypes';
import { EtaType } from '@/state/schemaEnums.generated';
import { DelayToast, StoreHoursToast } from './HomeNoticeToasts';
import { useNoticeRoom } from './useNoticeRoom';

/**
 * Says that the store is closed or, failing that, why deliveries take longer. The notice heads the
 * feed. One that comes while the customer looks at home must not push the rows along, so until it has
 * its room there, it floats over them.
 */
export function useHomeNotice(isCovered: () => boolean) {
  const hubEta = useAppSelector(selectHubEta);
  const { storeHourMessage } = useStoreHourMessage();
  // Each refresh brings a new record, so a closed notice comes back with it.
  const [closedEta, setClosedEta] = useState<HubEta | null>();
  const [closedMessage, setClosedMessage] = useState('');
  const { type, comment } = (hubEta !== closedEta && hubEta?.eta) || {};
  const hasDelay = Boolean(comment) && type !== EtaType.Default;
  const isDue = Boolean(storeHourMessage) || hasDelay;

  const { hasRoom, closeRoom, room } = useNoticeRoom(isDue, isCovered);

  // A warning that is over stays until its room closes, or an empty strip would be left. The word that
  // the store is closed does not: customers would go away from a store that is open.
  const [lastDelay, setLastDelay] = useState('');
  const delay = storeHourMessage ? '' : hasDelay ? (type ?? '') : lastDelay;
  if (delay !== lastDelay) setLastDelay(delay);
  const hasDelayNotice = hasDelay || (hasRoom && Boolean(delay));

  const closeDelay = () => {
    setClosedEta(hubEta);
    closeRoom();
  };
  const notice = storeHourMessage ? (
    <StoreHoursToast
      text={storeHourMessage}
      onClose={hasRoom ? undefined : () => setClosedMessage(storeHourMessage)}
    />
  ) : (
    hasDelayNotice && <DelayToast type={delay} onClose={closeDelay} />
  );
  const isFloating = !hasRoom && isDue && !(storeHourMessage && storeHourMessage === closedMessage);
  return {
    header: <View {...room}>{hasRoom && notice}</View>,
    floatingNotice: isFloating && <View style={styles.floating}>{notice}</View>,
  };
}

const styles = StyleSheet.create({
  floating: { position: 'absolute', top: 0, right: 0, left: 0 },
});
