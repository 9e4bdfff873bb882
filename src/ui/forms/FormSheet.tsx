import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { Sheet } from '../sheets/Sheet';
import { Styles } from '../theme/styles';
import { FooterButton, type FooterButtonProps } from './FooterButton';
import { RequestError } from './RequestError';

interface FormSheetProps extends Pick<
  ComponentProps<typeof Sheet>,
  'fullScreen' | 'showBackButton' | 'onGoBack'
> {
  title: string;
  onClose: () => void;
  /** As high as its content when absent. */
  height?: number;
  button: FooterButtonProps;
  /** Why the last press on the button has failed. Hidden while the button is busy again. */
  failure?: string;
  children: ReactNode;
}

/** A titled sheet with one main button, which both stay above the keyboard. */
export function FormSheet({ height, button, failure, children, ...sheet }: FormSheetProps) {
  return (
    <Sheet {...sheet} contentContainerStyle={{ height }} footer={<FooterButton {...button} />}>
      <View style={Styles.paddingHorizontal16}>
        {children}
        {failure && !button.shouldShowLoading ? (
          <View style={Styles.marginTop16}>
            <RequestError text={failure} />
          </View>
        ) : null}
      </View>
    </Sheet>
  );
}
