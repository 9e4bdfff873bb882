import { NativeStackView } from '@react-navigation/native-stack';
import type { ComponentProps } from 'react';
import { useOpeningInteraction } from './useOpeningInteraction';

export function StackView(props: ComponentProps<typeof NativeStackView>) {
  useOpeningInteraction(props);
  return <NativeStackView {...props} />;
}
