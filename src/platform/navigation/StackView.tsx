import { HeaderBackContext } from '@react-navigation/elements';
import { NativeStackView } from '@react-navigation/native-stack';
import {
  type ComponentProps,
  type ReactNode,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { StatusBar } from 'react-native';
import { IS_IOS } from '../constants';
import { CardInsets } from './cardInsets';
import { animateEnter, animateExit } from './screenMotion';
import { type ScreenLayout, layOutStack } from './stackLayout';
import { useScreenFocus } from './useScreenFocus';
import './StackView.css';

/**
 * In the browser `NativeStackView` only shows and hides screens. This adds what a phone does:
 * transitions, the iPhone's modal, and covered screens that keyboard and screen reader cannot reach.
 */
export function StackView(props: ComponentProps<typeof NativeStackView>) {
  const { state, descriptors, navigation } = props;
  const [initialKeys] = useState(() => state.routes.map(({ key }) => key));
  const layouts = layOutStack(
    state.routes.map(({ key }) => descriptors[key]?.options ?? {}),
    IS_IOS,
  );
  const hasCard = layouts.some(({ visibility }) => visibility === 'receded');

  return (
    <div className={hasCard ? 'stack with-card' : 'stack'}>
      {state.routes.map((route, index) => (
        <StackScreen
          key={route.key}
          {...(layouts[index] as ScreenLayout)}
          isInitial={initialKeys.includes(route.key)}
          isFocused={index === state.index}
          onEntered={() =>
            navigation.emit({ type: 'transitionEnd', target: route.key, data: { closing: false } })
          }
        >
          <HeaderBackContext value={index > 0 ? { title: '', href: undefined } : undefined}>
            {/* For the route's header; `withCardInsets` sees to its screen. */}
            <CardInsets isCard={Boolean(layouts[index]?.isCard)}>
              <NativeStackView
                {...props}
                state={{ ...state, routes: [route], preloadedRoutes: [], index: 0 }}
              />
            </CardInsets>
          </HeaderBackContext>
        </StackScreen>
      ))}
      {hasCard && <StatusBar barStyle="light-content" />}
    </div>
  );
}

interface StackScreenProps extends ScreenLayout {
  /** The screens that a stack starts with do not animate in. */
  isInitial: boolean;
  isFocused: boolean;
  onEntered: () => void;
  children: ReactNode;
}

function StackScreen(props: StackScreenProps) {
  const { motion, isCard, isDialog, visibility, isInitial, isFocused, onEntered, children } = props;
  const element = useRef<HTMLDivElement>(null);
  useScreenFocus(element, props);
  const enter = useEffectEvent((screen: HTMLElement) =>
    animateEnter(screen, isInitial ? 'none' : motion).then(onEntered),
  );
  // Of several screens that close together, a phone animates only the top one.
  const exit = useEffectEvent((screen: HTMLElement) =>
    animateExit(screen, isFocused ? motion : 'none'),
  );

  // Not a view transition: React would hold the screen's effects back until that has ended.
  useLayoutEffect(() => {
    const screen = element.current as HTMLElement;
    void enter(screen);
    return () => exit(screen);
  }, []);

  return (
    <div
      ref={element}
      {...(isDialog && { role: 'dialog', 'aria-modal': true })}
      className={`stack-screen ${visibility}${isCard ? ' card' : ''}`}
      inert={!isFocused}
    >
      {children}
    </div>
  );
}
