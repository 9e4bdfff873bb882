import {
  StackActions,
  useNavigation,
  useNavigationState,
  useRoute,
} from '@react-navigation/native';
import { createStackNavigator } from '@/navigation/createStackNavigator';
import type { ProductDetailsParamList } from '@/navigation/routes';
import { screenListeners } from '@/navigation/screenListeners';
import {
  createInitialParamsFromScreenOptions,
  defaultScreenOptions,
  transparentModalOptions,
} from '@/navigation/screenOptions';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useRouteParams } from '@/navigation/useRouteParams';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { Colors, vp } from '@/ui/theme';
import { ProductDetailsScreen } from './ProductDetailsScreen';
import { IMAGES_HEIGHT } from './ProductImages';

/** The header turns solid just before the product's name would slide under it. */
const HEADER_THRESHOLD = IMAGES_HEIGHT - 50;

const Stack = createStackNavigator<ProductDetailsParamList>();

/** Product pages, one above the other as the customer follows recommendations. */
export function ProductDetailsNavigator() {
  return (
    <Stack.Navigator screenOptions={defaultScreenOptions}>
      <Stack.Screen
        name="ProductDetailsScreen"
        component={ProductDetailsScreenComponent}
        options={{
          animation: 'slide_from_right',
          contentStyle: { backgroundColor: Colors.transparent },
        }}
        initialParams={createInitialParamsFromScreenOptions(transparentModalOptions)}
        listeners={screenListeners}
      />
    </Stack.Navigator>
  );
}

function ProductDetailsScreenComponent() {
  const navigation = useNavigation();
  const { key } = useRoute();
  const { product } = useRouteParams<'ProductDetailsScreen'>();
  const close = useCloseSheet();
  const isFirstPage = useNavigationState(({ routes }) => routes[0]?.key === key);
  const openCart = () => {
    navigation.getParent()?.dispatch(StackActions.popToTop());
    // Not by `navigation`, whose page is gone.
    navigationRef.navigate('CartScreen');
  };
  return (
    <ProductDetailsScreen
      onClose={close}
      onGoBack={close}
      onCartButtonPress={openCart}
      isHeaderTransparent
      showBackButton={!isFirstPage}
      headerAnimThreshold={HEADER_THRESHOLD}
      headerTitle={product.name}
      // The disclaimer, with its warning about allergies, ends above the cart button.
      bottomPadding={vp(60)}
    />
  );
}
