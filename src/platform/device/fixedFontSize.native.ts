import { type ComponentType, createElement } from 'react';
import type { TextInputProps, TextProps } from 'react-native';

type Toolkit = Record<'Text' | 'TextInput', ComponentType<TextProps & TextInputProps>>;

// An import would give a copy, and what others import would stay as it is.
const toolkit: Toolkit = require('react-native');

// Sizes follow the width of the screen, not the system's font setting. React reads no default
// properties from these two any more, so they are replaced, before anybody takes them.
for (const name of ['Text', 'TextInput'] as const) {
  const Original = toolkit[name];
  const Fixed = (props: TextProps & TextInputProps) =>
    createElement(Original, { allowFontScaling: false, ...props });
  Object.defineProperty(toolkit, name, { value: Object.assign(Fixed, Original) });
}
