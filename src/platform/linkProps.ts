import type { TextProps } from 'react-native';

/** What makes a text a link to an address: in the browser an anchor, which opens beside the app. */
export function linkProps(href: string): TextProps {
  return { href, hrefAttrs: { target: '_blank', rel: 'noopener noreferrer' } } as TextProps;
}
