import { HeaderBackContext } from '@react-navigation/elements';
import { NativeStackView } from '@react-navigation/native-stack';
import { type ComponentProps, ViewTransition, useDeferredValue } from 'react';
import { IS_IOS } from './constants';
import './StackView.css';

type StackViewProps = ComponentProps<typeof NativeStackView>;
type Options = StackViewProps['descriptors'][string]['options'];

/** The motion in StackView.css with which a phone would show these options. */
function motionOf({ animation, presentation }: Options): string {
  if (animation === 'none') return 'none';
  if (animation === 'slide_from_bottom' || presentation === 'modal') return 'sheet';
  return animation === 'slide_from_right' || IS_IOS ? 'slide' : 'page';
}

/**
 * The screens of a stack, each drawn by the toolkit. The browser adds what a phone has of its own:
 * screens that come and go in motion, and covered ones that no key or screen reader can reach.
 */
export function StackView(props: StackViewProps) {
  // Browsers animate only changes that may wait.
  const { state, descriptors, ...view } = useDeferredValue(props);
  const optionsOf = (index: number) => descriptors[state.routes[index]?.key ?? '']?.options ?? {};
  const lowestSeen = state.routes.findLastIndex(
    (_, index) => optionsOf(index).presentation !== 'transparentModal',
  );

  return state.routes.map((route, index) => {
    const motion = motionOf(optionsOf(index));
    return (
      <ViewTransition key={route.key} default="none" enter={motion} exit={motion}>
        <div
          className={index < lowestSeen ? 'stack-screen covered' : 'stack-screen'}
          inert={index !== state.index}
        >
          <HeaderBackContext value={index > 0 ? { title: '', href: undefined } : undefined}>
            <NativeStackView
              {...view}
              descriptors={descriptors}
              state={{ ...state, routes: [route], preloadedRoutes: [], index: 0 }}
            />
          </HeaderBackContext>
        </div>
      </ViewTransition>
    );
  });
}
