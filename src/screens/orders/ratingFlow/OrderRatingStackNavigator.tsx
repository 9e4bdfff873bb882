import { CommonActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { createStackNavigator } from '@/navigation/createStackNavigator';
import type { OrderRatingParamList } from '@/navigation/routes';
import { screenListeners } from '@/navigation/screenListeners';
import {
  defaultScreenOptions,
  modalOptions,
  transparentModalOptions,
} from '@/navigation/screenOptions';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useRouteParams } from '@/navigation/useRouteParams';
import { selectOrder, selectRating } from '@/orders/rating/orderRatingSelectors';
import { clearOrderRatingState } from '@/orders/rating/orderRatingSlice';
import { runAfterInteractions } from '@/platform/navigation/interactions';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { getState, useAppDispatch } from '@/state/access';
import { OrderRatingStatus } from '@/state/schemaEnums.generated';
import { OrderRatingScreen } from '../orderRating/OrderRatingScreen';
import { OrderRatingThanksScreen } from '../orderRatingThanks/OrderRatingThanksScreen';
import { ProductFeedbackScreen } from '../productFeedback/ProductFeedbackScreen';
import { useCloseAtSignOut } from '../useCloseAtSignOut';
import { handBack } from './handBack';
import { OrderRatingStackNavigatorContext } from './OrderRatingStackNavigatorContext';

const Stack = createStackNavigator<OrderRatingParamList>();

export function OrderRatingStackNavigator() {
  const navigation = useNavigation();
  const { returnRatingTo } = useRouteParams<'OrderRatingStackNavigator'>();
  const dispatch = useAppDispatch();
  const closeStack = useCloseSheet();
  useCloseAtSignOut();
  const showsThanks = useRef(false);

  // On unmount, not in `onClose`: a link can close the flow too, and Android removes a sheet late,
  // so a thanks screen opened at once would be removed with it.
  const endFlow = useEffectEvent(() => {
    dispatch(clearOrderRatingState());
    if (showsThanks.current) openThanks();
  });
  useEffect(() => () => endFlow(), []);

  const onClose = (showThanks: boolean) => {
    const order = selectOrder(getState());
    const rating = selectRating(getState());
    if (!closeStack()) return;
    showsThanks.current = showThanks;
    if (!order || !returnRatingTo || rating === undefined) return;
    handBack(returnRatingTo, {
      ...order,
      rating: { ...order.rating, rating, status: OrderRatingStatus.Rated },
    });
  };
  const onPressProductSelection = (parentIssueKey: string) =>
    void runAfterInteractions(() => {
      if (!navigation.isFocused()) return;
      navigationRef.dispatch(CommonActions.navigate('ProductFeedbackScreen', { parentIssueKey }));
    });

  return (
    <OrderRatingStackNavigatorContext value={{ onClose, onPressProductSelection }}>
      <Stack.Navigator screenOptions={defaultScreenOptions} screenListeners={screenListeners}>
        <Stack.Screen
          name="OrderRatingScreen"
          component={OrderRatingScreen}
          options={modalOptions}
        />
        <Stack.Screen
          name="OrderRatingThanksScreen"
          component={OrderRatingThanksScreen}
          options={transparentModalOptions}
        />
        <Stack.Screen
          name="ProductFeedbackScreen"
          component={ProductFeedbackScreen}
          options={modalOptions}
        />
      </Stack.Navigator>
    </OrderRatingStackNavigatorContext>
  );
}

function openThanks(): void {
  if (!navigationRef.isReady()) return;
  navigationRef.navigate('OrderRatingStackNavigator', { screen: 'OrderRatingThanksScreen' });
}
