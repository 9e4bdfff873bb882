import { Fragment, type ReactNode } from 'react';
import { Styles } from '../theme/styles';
import { FlatListModalWrapper, type SheetFrameProps } from './FlatListModalWrapper';
import type { SheetListProps } from './listSheet/SheetList';

interface SheetProps
  extends
    Omit<SheetFrameProps, 'headerTitle'>,
    Pick<SheetListProps<ReactNode>, 'ref' | 'scrollEnabled'> {
  title?: string;
  /** Stays below the content, which scrolls. */
  footer?: ReactNode;
  children?: ReactNode;
}

/** A screen shown as a sheet, as high as its content unless it is `fullScreen`. */
export function Sheet({ title, footer, children, ...frame }: SheetProps) {
  return (
    <FlatListModalWrapper
      headerAnimThreshold={0}
      withKeyboardAvoidingView
      // In line with the content.
      floatingButtonPropStyle={Styles.paddingHorizontal16}
      {...frame}
      removeDefaultPadding
      headerTitle={title}
      renderFooter={footer ? () => footer : undefined}
      data={[<Fragment key="content">{children}</Fragment>]}
    />
  );
}
