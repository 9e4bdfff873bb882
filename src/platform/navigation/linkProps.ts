import type { TextProps } from 'react-native';
import { openLink } from './links';
import { isOwnLink } from './ownLinks';

/** What makes a text a link to an address: in the browser an anchor, which opens beside the app. */
export function linkProps(href: string): TextProps {
  if (!isOwnLink(href)) {
    return { href, hrefAttrs: { target: '_blank', rel: 'noopener noreferrer' } } as TextProps;
  }
  return {
    href,
    onPress: (event) => {
      event.preventDefault();
      void openLink(href);
    },
  } as TextProps;
}
