import type { ComponentType } from 'react';
import { TouchableOpacity } from 'react-native';
import type { FadingViewProps } from './fadingViewProps';

export const FadingView: ComponentType<FadingViewProps> = TouchableOpacity;
