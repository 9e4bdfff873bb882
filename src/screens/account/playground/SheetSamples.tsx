import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Button, Icon, LoaderModal, SimpleModal } from '@/ui';
import { vp } from '@/ui/theme';
import { Sample, SampleRow } from './Sample';

const LOADER_DURATION_MS = 2000;

export function SheetSamples() {
  const navigation = useNavigation();
  return (
    <Sample title="List sheets and modals">
      <SampleRow>
        <Button
          label="Product request"
          onPress={() => navigation.navigate('ProductRequestScreen')}
        />
        {(['List', 'Grid', 'Tabs'] as const).map((sample) => (
          <Button
            key={sample}
            label={`${sample} sheet`}
            onPress={() => navigation.navigate('PlaygroundSheetScreen', { sample })}
          />
        ))}
        <MessageSample />
        <LoaderSample />
      </SampleRow>
    </Sample>
  );
}

function MessageSample() {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <Button label="Simple modal" onPress={() => setOpen(true)} />
      <SimpleModal
        open={isOpen}
        onClose={close}
        icon={<Icon name="cart-fail" size={vp(64)} />}
        title="Some items ran out"
        subtitle="We took them out of your cart."
        leftButton={{ label: 'See cart', onPress: close }}
        rightButton={{ label: 'Go on', onPress: close }}
      />
    </>
  );
}

function LoaderSample() {
  const [isVisible, setVisible] = useState(false);
  useEffect(() => {
    if (!isVisible) return;
    const timer = setTimeout(() => setVisible(false), LOADER_DURATION_MS);
    return () => clearTimeout(timer);
  }, [isVisible]);
  return (
    <>
      <Button label="Loader modal" onPress={() => setVisible(true)} />
      <LoaderModal visible={isVisible} />
    </>
  );
}
