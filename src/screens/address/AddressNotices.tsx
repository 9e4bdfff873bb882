import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useText } from '@/i18n/useText';
import { Toast } from '@/ui';
import { vp } from '@/ui/theme';

const looks = {
  failed: { kind: 'error', durationMs: 5000 },
  deleteFailed: { kind: 'warning', durationMs: 4000 },
  removed: { kind: 'success', durationMs: 4000 },
  outsideArea: { kind: 'error', durationMs: 3000 },
  limit: { kind: 'error', durationMs: 5000 },
} as const;

type NoticeName = keyof typeof looks;

interface ShownNotice {
  name: NoticeName;
  /** A new one each time, which starts the notice's time afresh. */
  id: number;
}

const without = (notices: ShownNotice[], name: NoticeName) =>
  notices.filter((notice) => notice.name !== name);

/** `isAddressDeleted` is the route param by which the details form reports a deletion. */
export function useAddressNotices(isAddressDeleted = false) {
  const navigation = useNavigation();
  const [shown, setShown] = useState<ShownNotice[]>([]);
  const hide = (name: NoticeName) => setShown((notices) => without(notices, name));
  const show = (name: NoticeName) =>
    setShown((notices) => {
      const id = (notices.at(-1)?.id ?? 0) + 1;
      return [...without(notices, name), { name, id }];
    });

  if (isAddressDeleted && !shown.some(({ name }) => name === 'removed')) show('removed');
  // Cleared, so that the next deletion sets it again.
  useEffect(() => {
    if (isAddressDeleted) navigation.setParams({ isAddressDeleted: undefined } as never);
  }, [isAddressDeleted, navigation]);

  return { shown, show, hide };
}

interface AddressNoticesProps {
  shown: ShownNotice[];
  hide: (name: NoticeName) => void;
  /** For the "limit" notice. */
  addressLimit?: number;
}

export function AddressNotices({ shown, hide, addressLimit }: AddressNoticesProps) {
  const t = useText();
  const { top } = useSafeAreaInsets();
  const texts = {
    failed: t('Something went wrong, please try again.'),
    deleteFailed: t('The address could not be deleted, please try again later.'),
    removed: t('Address removed successfully'),
    outsideArea: t('This address is outside our delivery area. Please choose another one.'),
    limit: t(
      'We only save up to {addressLimit} addresses. Please edit an existing saved address.',
      { addressLimit: String(addressLimit) },
    ),
  };
  return (
    <View style={[styles.notices, { top }]}>
      {shown.map(({ name, id }) => (
        <Notice key={id} name={name} text={texts[name]} onClose={() => hide(name)} />
      ))}
    </View>
  );
}

function Notice({ name, text, onClose }: { name: NoticeName; text: string; onClose: () => void }) {
  const { kind, durationMs } = looks[name];
  return (
    <Toast
      kind={kind}
      visible
      text={text}
      iconName={name === 'removed' ? 'check' : undefined}
      shouldShowX
      autoClose
      miliseconds={durationMs}
      handleClose={onClose}
    />
  );
}

const styles = StyleSheet.create({
  notices: { position: 'absolute', left: vp(16), right: vp(16), gap: vp(8) },
});
