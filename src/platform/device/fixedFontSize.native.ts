import { type ComponentType, createElement } from 'react';
import type { TextInputProps, TextProps } from 'react-native';

type TextComponents = Record<'Text' | 'TextInput', ComponentType<TextProps & TextInputProps>>;

// `import *` would give a copy of the exports, and patching that would affect nobody else.
const reactNative: TextComponents = require('react-native');

// Font sizes scale with the screen width, not the system setting. React no longer supports
// `defaultProps` on these components, so they are wrapped before anything imports them.
for (const name of ['Text', 'TextInput'] as const) {
  const Original = reactNative[name];
  const Fixed = (props: TextProps & TextInputProps) =>
    createElement(Original, { allowFontScaling: false, ...props });
  Object.defineProperty(reactNative, name, { value: Object.assign(Fixed, Original) });
}
