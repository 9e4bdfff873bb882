import type { ComponentRef } from 'react';
import type { View } from 'react-native';

// No-ops: on a phone there is no page around the app.

export function colorBrowserBars(_color: string): void {}

export function setPageLanguage(_languageCode: string): void {}

/** Not needed on phones, where `accessibilityViewIsModal` or a modal window does this. */
export const makeSiblingsInert = (_view: ComponentRef<typeof View> | null) => (): void => {};
