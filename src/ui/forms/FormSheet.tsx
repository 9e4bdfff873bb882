import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { useText } from '@/i18n/useText';
import { GeneralButton } from '../buttons/GeneralButton';
import { Sheet } from '../sheets/Sheet';
import { Styles } from '../theme/styles';
import { RequestError } from './RequestError';

interface FormSheetProps extends Pick<
  ComponentProps<typeof Sheet>,
  'fullScreen' | 'showBackButton' | 'onGoBack'
> {
  title: string;
  onClose: () => void;
  /** Of the content, which scrolls where the keyboard leaves less room. */
  minHeight?: number;
  /** "Confirm" unless it has a `label`. */
  button: ComponentProps<typeof GeneralButton>;
  /** Why the last press on the button has failed. Hidden while the button is busy again. */
  failure?: string;
  children: ReactNode;
}

/** A titled sheet with one main button, which both stay above the keyboard. */
export function FormSheet({ minHeight, button, failure, children, ...sheet }: FormSheetProps) {
  const t = useText();
  const footer = <GeneralButton label={t('Confirm')} {...button} />;
  return (
    <Sheet {...sheet} footer={footer}>
      <View style={[Styles.paddingHorizontal16, { minHeight }]}>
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
