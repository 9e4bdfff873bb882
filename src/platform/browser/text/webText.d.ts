declare module 'react-native-web/dist/exports/Text' {
  import type { ComponentType, Ref } from 'react';
  import type { TextProps } from 'react-native';

  const Text: ComponentType<TextProps & { ref?: Ref<HTMLElement | null> }>;
  export default Text;
}
