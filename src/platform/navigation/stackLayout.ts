import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { Motion } from './screenMotion';

type Options = Pick<NativeStackNavigationOptions, 'animation' | 'presentation'>;

export interface ScreenLayout {
  motion: Motion;
  /** An iPhone's modal: a card that stops short of the status bar. */
  isCard: boolean;
  /** A sheet or a modal, rather than a page. The first screen is part of what contains the stack. */
  isDialog: boolean;
  /** "receded" is scaled down behind a card; "covered" cannot be seen at all. */
  visibility: 'visible' | 'receded' | 'covered';
}

/** How a phone would present each screen of a stack, from the bottom up. */
export function layOutStack(screens: Options[], isIos: boolean): ScreenLayout[] {
  const firstModal = screens.findIndex(
    ({ presentation }) => presentation === 'modal' || presentation === 'transparentModal',
  );
  // The native stack presents a screen as a modal too when it opens over one.
  const isCard = screens.map(
    ({ presentation }, index) =>
      isIos &&
      index > 0 &&
      (presentation ? presentation === 'modal' : firstModal >= 0 && index > firstModal),
  );

  function motionOf({ animation, presentation }: Options, index: number): Motion {
    if (animation === 'none') return 'none';
    if (isCard[index] || animation === 'slide_from_bottom' || presentation === 'modal') {
      return 'sheet';
    }
    return animation === 'slide_from_right' || isIos ? 'slide' : 'page';
  }

  function visibilityOf(index: number): ScreenLayout['visibility'] {
    const [cover, ...others] = screens.flatMap(({ presentation }, above) =>
      above > index && presentation !== 'transparentModal' ? [above] : [],
    );
    if (cover === undefined) return 'visible';
    return isCard[cover] && others.length === 0 ? 'receded' : 'covered';
  }

  return screens.map((options, index) => ({
    motion: motionOf(options, index),
    isCard: isCard[index] ?? false,
    isDialog: index > 0 && options.presentation !== undefined,
    visibility: visibilityOf(index),
  }));
}
