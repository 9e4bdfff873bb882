import { CommonActions } from '@react-navigation/native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { Sheet } from '@/ui';
import { ProductRequestForm } from './ProductRequestForm';

/** Lets the customer suggest a product that the search did not find. */
export function ProductRequestScreen() {
  const t = useText();
  const closeSheet = useCloseSheet();

  const send = (request: string) => {
    AnalyticsService.trackProductRequestSent({ Request: request });
    confirmOnSearchScreen();
    closeSheet();
  };

  return (
    <Sheet title={t('Suggest new products')} onClose={closeSheet}>
      <ProductRequestForm onSend={send} />
    </Sheet>
  );
}

/** Sets the param in place: navigating to the search would switch tabs. */
function confirmOnSearchScreen(): void {
  const tabs = navigationRef
    .getRootState()
    ?.routes.find(({ name }) => name === 'BottomTabNavigator')?.state;
  const search = tabs?.routes.find(({ name }) => name === 'SearchScreen');
  if (!search) return;
  navigationRef.dispatch({
    ...CommonActions.setParams({ showProductRequestToastConfirmation: true }),
    source: search.key,
    target: tabs?.key,
  });
}
