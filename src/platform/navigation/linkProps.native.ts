import { Linking, type TextProps } from 'react-native';

/** What makes a text a link to an address; one that nothing on the phone can open stays shut. */
export function linkProps(href: string): TextProps {
  return { role: 'link', onPress: () => void Linking.openURL(href).catch(() => undefined) };
}
