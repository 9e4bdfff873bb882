import type { TextProps } from 'react-native';
import { openLink } from './links';
import { isOwnLink } from './ownLinks';

/** Props that make a `Text` an anchor. External links open in a new tab. */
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
