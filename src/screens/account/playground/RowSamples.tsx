import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  Divider,
  ExploreCategoriesCard,
  GeneralButton,
  Icon,
  IconButton,
  IconShareButton,
  QuickLink,
  SearchBarInput,
  SectionRow,
  WemuArrowButton,
  WemuLogo,
} from '@/ui';
import { vp } from '@/ui/theme';
import { Sample, SampleRow } from './Sample';

const ignore = () => undefined;

export function RowSamples() {
  const [text, setText] = useState('');
  const icon = <Icon name="tabbar-bag" size={20} />;
  return (
    <Sample title="Main buttons and rows">
      <GeneralButton label="Continue" showNextIcon onPress={ignore} />
      <GeneralButton label="Continue" showNextIcon disabled />
      <GeneralButton label="Continue" shouldShowLoading />
      <GeneralButton variant="secondary" label="Not now" onPress={ignore} />
      <GeneralButton variant="plain" label="Maybe later" onPress={ignore} />
      <GeneralButton small label="Share" onPress={ignore} />
      <SampleRow>
        <WemuArrowButton animated onPress={ignore} />
        <IconButton iconName="close-small" accessibilityLabel="Remove" onPress={ignore} />
        <IconShareButton content={{ message: 'Groceries in minutes, with Tovu' }} />
        <WemuLogo />
      </SampleRow>
      <SearchBarInput
        value={text}
        onChangeText={setText}
        showCancelButton={text !== ''}
        onCancelPress={() => setText('')}
      />
      <View>
        <SectionRow
          icon={icon}
          title="Deliver to"
          text="Rua Augusta, 1200"
          secondaryText="Flat 42"
          onPress={ignore}
        />
        <SectionRow
          icon={icon}
          placeholder="Choose how to pay"
          showError
          errorText="Required"
          notify
          onPress={ignore}
        />
        <SectionRow icon={icon} title="Voucher" text="WELCOME10" loading hideSeparator />
      </View>
      <View style={styles.edgeToEdge}>
        <QuickLink icon={icon} text="My orders" onPress={ignore} />
        <Divider />
        <ExploreCategoriesCard onPress={ignore} />
      </View>
      <QuickLink isGreenText text="Terms and conditions" onPress={ignore} />
    </Sample>
  );
}

const styles = StyleSheet.create({ edgeToEdge: { marginHorizontal: -vp(16) } });
