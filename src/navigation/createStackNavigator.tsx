import {
  type ParamListBase,
  type StackActionHelpers,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
  createNavigatorFactory,
  useNavigationBuilder,
} from '@react-navigation/native';
import type {
  NativeStackNavigationEventMap,
  NativeStackNavigationOptions,
  NativeStackNavigatorProps,
  createNativeStackNavigator,
} from '@react-navigation/native-stack';
import { withCardInsets } from '@/platform/navigation/cardInsets';
import { StackTransition } from '@/platform/navigation/StackTransition';
import { StackView } from '@/platform/navigation/StackView';
import { screenLayout } from './screenLayout';

/**
 * Navigating to a screen that is already in the stack pops back to it instead of pushing a copy.
 */
function ReturningStackRouter(options: StackRouterOptions): ReturnType<typeof StackRouter> {
  const router = StackRouter(options);
  return {
    ...router,
    getStateForAction: (state, action, config) =>
      router.getStateForAction(
        state,
        action.type === 'NAVIGATE'
          ? { ...action, payload: { ...action.payload, pop: true } }
          : action,
        config,
      ),
  };
}

function StackNavigator(props: NativeStackNavigatorProps) {
  const { render, ...view } = useNavigationBuilder<
    StackNavigationState<ParamListBase>,
    StackRouterOptions,
    StackActionHelpers<ParamListBase>,
    NativeStackNavigationOptions,
    NativeStackNavigationEventMap
  >(ReturningStackRouter, { screenLayout, ...props });
  return render(
    <StackTransition {...view}>
      <StackView {...view} descriptors={withCardInsets(view)} />
    </StackTransition>,
  );
}

/** The app's only stack navigator; same API as `createNativeStackNavigator`. */
export const createStackNavigator = createNavigatorFactory(
  StackNavigator,
) as typeof createNativeStackNavigator;
