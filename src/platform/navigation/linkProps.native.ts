import { Linking, type TextProps } from 'react-native';

/** Props that make a `Text` a link. A URL that no app can open is ignored. */
export function linkProps(href: string): TextProps {
  return { role: 'link', onPress: () => void Linking.openURL(href).catch(() => undefined) };
}
