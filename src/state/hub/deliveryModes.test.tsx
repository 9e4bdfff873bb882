import { renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { IntlProvider } from 'react-intl';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';
import { setupStore } from '@/app/store';
import { AssortmentType, type HubState } from '../enums/serverEnumerations';
import { useStoreHourMessage } from './deliveryModes';

const closed = 'We’re currently closed. Please see store hours in your profile, or click here.';
const schedule = 'The store is closed at the moment, but you can schedule your order.';
const { Core, Plus } = AssortmentType;

interface Case {
  state?: HubState;
  assortment?: AssortmentType;
  core?: string;
  isPlusOffered?: boolean;
  says: string;
  isToastDisabled?: boolean;
}

test.each<Case>([
  { core: 'SCHEDULED_ONLY', says: '' },
  { state: 'OPEN', core: 'INSTANT', says: '' },
  { state: 'OPEN', core: 'SCHEDULED_ONLY', says: schedule, isToastDisabled: true },
  { state: 'OPEN', core: 'SCHEDULED_ONLY', assortment: Plus, says: '' },
  { state: 'CLOSED', core: 'INSTANT', says: closed },
  { state: 'CLOSED', says: closed },
  { state: 'CLOSED', core: 'INSTANT_OR_SCHEDULED', says: schedule },
  { state: 'CLOSED', core: 'INSTANT_OR_SCHEDULED', assortment: Plus, says: closed },
  { state: 'CLOSED', core: 'INSTANT', assortment: Plus, isPlusOffered: true, says: '' },
])('store hours: $state, $core, $assortment', (given) => {
  const { state, core, assortment = Core, isPlusOffered = false } = given;
  const { hub, session } = setupStore().getState();
  const store = setupStore({
    hub: { ...hub, currentAssortment: assortment, hubEta: state && { state } },
    session: {
      ...session,
      featureFlags: {
        tovuPlusV1: { isEnabled: isPlusOffered },
        deliveryMode: { isEnabled: false, metadata: core ? { deliveryMode: core } : undefined },
        deliveryModePlus: { isEnabled: false, metadata: { deliveryModePlus: 'SCHEDULED_ONLY' } },
      },
    },
  });
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>
      <IntlProvider locale="en">{children}</IntlProvider>
    </Provider>
  );
  expect(renderHook(useStoreHourMessage, { wrapper }).result.current).toEqual({
    storeHourMessage: given.says,
    storeHourMessageToastDisabled: given.isToastDisabled ?? false,
  });
});
