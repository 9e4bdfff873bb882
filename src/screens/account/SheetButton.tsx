import type { ComponentProps } from 'react';
import { GeneralButton } from '@/ui';
import { Styles } from '@/ui/theme';

/** The button at the foot of a sheet, whose footer already keeps clear of the bottom edge. */
export function SheetButton(props: ComponentProps<typeof GeneralButton>) {
  return <GeneralButton containerStyle={Styles.marginBottom0} {...props} />;
}
