export { default as interLight } from '@/assets/fonts/Inter-Light.woff2';
export { default as interRegular } from '@/assets/fonts/Inter-Regular.woff2';
export { default as interMedium } from '@/assets/fonts/Inter-Medium.woff2';
export { default as interSemiBold } from '@/assets/fonts/Inter-SemiBold.woff2';
export { default as interBold } from '@/assets/fonts/Inter-Bold.woff2';
export { default as interExtraBold } from '@/assets/fonts/Inter-ExtraBold.woff2';
export { default as roundedRegular } from '@/assets/fonts/Rounded-Regular.woff2';
export { default as roundedMedium } from '@/assets/fonts/Rounded-Medium.woff2';
export { default as roundedBold } from '@/assets/fonts/Rounded-Bold.woff2';
export { default as roundedBoldCondensed } from '@/assets/fonts/Rounded-BoldCondensed.woff2';

/**
 * The family that the browser falls back to for 'System' on a machine without a phone's fonts.
 * Inter is registered under this name, so that the app looks the same on every machine.
 */
export const SYSTEM_FACE: string | undefined = 'Roboto';
