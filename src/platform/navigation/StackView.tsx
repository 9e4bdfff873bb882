import { HeaderBackContext } from '@react-navigation/elements';
import { NativeStackView } from '@react-navigation/native-stack';
import { type ComponentProps, ViewTransition, useDeferredValue } from 'react';
import { IS_IOS } from '../constants';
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
export function StackView({ state, descriptors, ...view }: StackViewProps) {
  // Browsers animate only changes that may wait: a screen comes and goes a moment after its route.
  const { routes } = useDeferredValue(state);
  const known = { ...useDeferredValue(descriptors), ...descriptors };
  const optionsOf = (key: string) => known[key]?.options ?? {};
  const lowestSeen = routes.findLastIndex(
    ({ key }) => optionsOf(key).presentation !== 'transparentModal',
  );
  const focusedKey = state.routes[state.index]?.key;

  return routes.map((route, index) => {
    const motion = motionOf(optionsOf(route.key));
    const current = state.routes.find(({ key }) => key === route.key) ?? route;
    return (
      <ViewTransition key={route.key} default="none" enter={motion} exit={motion}>
        <div
          className={index < lowestSeen ? 'stack-screen covered' : 'stack-screen'}
          inert={route.key !== focusedKey}
        >
          <HeaderBackContext value={index > 0 ? { title: '', href: undefined } : undefined}>
            <NativeStackView
              {...view}
              descriptors={known}
              state={{ ...state, routes: [current], preloadedRoutes: [], index: 0 }}
            />
          </HeaderBackContext>
        </div>
      </ViewTransition>
    );
  });
}
