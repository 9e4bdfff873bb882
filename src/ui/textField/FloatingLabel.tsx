import { useContext } from 'react';
import { IS_ANDROID } from '@/platform/constants';
import { EASE_IN, useTransitionStyle } from '../layout/useTransitionStyle';
import { Typography } from '../theme/typography';
import { FieldStateContext } from './FieldStateContext';
import { LABEL_HEIGHT, Label, type LabelProps } from './Label';

export const RESTING_OFFSET = LABEL_HEIGHT + (IS_ANDROID ? 5 : 0);

const raised = {
  top: 0,
  fontSize: Typography.label1.fontSize,
  lineHeight: Typography.label1.lineHeight,
};
const lowered = {
  top: RESTING_OFFSET,
  fontSize: Typography.body1.fontSize,
  lineHeight: Typography.body1.lineHeight,
};

/** Sits in the empty field like a placeholder, and moves up when it has focus or text. */
export function FloatingLabel({ labelStyle, labelProps, ...props }: LabelProps) {
  const { isFocused, hasValue } = useContext(FieldStateContext);
  const transition = useTransitionStyle(['top', 'fontSize', 'lineHeight'], 150, EASE_IN);
  return (
    <Label
      {...props}
      labelProps={{ numberOfLines: 1, ...labelProps }}
      labelStyle={[
        { position: 'absolute', left: 0 },
        Typography.label2,
        labelStyle,
        transition,
        isFocused || hasValue ? raised : lowered,
      ]}
    />
  );
}
