import type { ReactNode } from 'react';
import { View } from 'react-native';
import {
  FlatListModalWrapper,
  type FlatListModalWrapperProps,
} from '../sheets/FlatListModalWrapper';
import { Styles } from '../theme/styles';
import { FOOTER_ROOM, FooterButton, type FooterButtonProps } from './FooterButton';

interface FormSheetProps extends Pick<
  FlatListModalWrapperProps<ReactNode>,
  'fullScreen' | 'showBackButton' | 'onGoBack'
> {
  title: string;
  onClose: () => void;
  /** As high as its content when absent. */
  height?: number;
  button: FooterButtonProps;
  children: ReactNode;
}

/** A titled sheet with one main button, which both stay above the keyboard. */
export function FormSheet({ title, height, button, children, ...sheet }: FormSheetProps) {
  return (
    <FlatListModalWrapper
      {...sheet}
      headerTitle={title}
      headerAnimThreshold={0}
      withKeyboardAvoidingView
      removeDefaultPadding
      contentContainerStyle={{ height }}
      renderFooter={() => <FooterButton {...button} />}
      renderFooterPadding={FOOTER_ROOM}
      data={[
        <View key="form" style={Styles.paddingHorizontal16}>
          {children}
        </View>,
      ]}
    />
  );
}
