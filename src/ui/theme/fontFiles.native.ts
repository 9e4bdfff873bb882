export { default as interLight } from '@/assets/fonts/Inter-Light.ttf';
export { default as interRegular } from '@/assets/fonts/Inter-Regular.ttf';
export { default as interMedium } from '@/assets/fonts/Inter-Medium.ttf';
export { default as interSemiBold } from '@/assets/fonts/Inter-SemiBold.ttf';
export { default as interBold } from '@/assets/fonts/Inter-Bold.ttf';
export { default as interExtraBold } from '@/assets/fonts/Inter-ExtraBold.ttf';
export { default as roundedRegular } from '@/assets/fonts/Rounded-Regular.ttf';
export { default as roundedMedium } from '@/assets/fonts/Rounded-Medium.ttf';
export { default as roundedBold } from '@/assets/fonts/Rounded-Bold.ttf';
export { default as roundedBoldCondensed } from '@/assets/fonts/Rounded-BoldCondensed.ttf';

export const SYSTEM_FACE: string | undefined = undefined;
