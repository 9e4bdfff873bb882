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
 * The face that a browser takes for the phone's own where the machine has none of a phone. Inter
 * answers to its name, so that the app looks alike on every machine.
 */
export const SYSTEM_FACE: string | undefined = 'Roboto';
