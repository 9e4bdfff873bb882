import type { NativeStackView } from '@react-navigation/native-stack';
import { type ComponentProps, type ReactNode, use } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { IS_IOS } from '../constants';
import { layOutStack } from './stackLayout';

type Stack = Pick<ComponentProps<typeof NativeStackView>, 'state' | 'descriptors'>;

/** An iPhone's modal starts below the status bar, but would be given the window's top inset. */
export function withCardInsets({ state, descriptors }: Stack): Stack['descriptors'] {
  if (!IS_IOS) return descriptors;
  const layouts = layOutStack(
    state.routes.map(({ key }) => descriptors[key]?.options ?? {}),
    true,
  );
  const cardKeys = state.routes.filter((_, index) => layouts[index]?.isCard).map(({ key }) => key);
  return Object.fromEntries(
    Object.entries(descriptors).map(([key, descriptor]) => [
      key,
      {
        ...descriptor,
        render: () => (
          <CardInsets isCard={cardKeys.includes(key)}>{descriptor.render()}</CardInsets>
        ),
      },
    ]),
  );
}

export function CardInsets({ isCard, children }: { isCard: boolean; children: ReactNode }) {
  const insets = use(SafeAreaInsetsContext);
  return (
    <SafeAreaInsetsContext value={isCard && insets ? { ...insets, top: 0 } : insets}>
      {children}
    </SafeAreaInsetsContext>
  );
}
