// @ts-expect-error `react-native-web` ships no types.
import createProps from 'react-native-web/dist/modules/createDOMProps';

const ignorePress = () => {};

/**
 * Replaces the module that makes every element's attributes in the browser: see metro.config.cjs. A
 * browser takes the focus from a button or switch that is disabled, such as one that waits for the
 * response to its press. So these are only called disabled, and ignore presses by themselves.
 */
export default function createDOMProps(elementType: string, ...rest: unknown[]) {
  const props = createProps(elementType, ...rest);
  const isSwitch = props.role === 'switch';
  if (!props.disabled || (elementType !== 'button' && !isSwitch)) return props;
  return {
    ...props,
    disabled: false,
    'aria-disabled': true,
    tabIndex: -1,
    ...(isSwitch && { onChange: ignorePress }),
  };
}
