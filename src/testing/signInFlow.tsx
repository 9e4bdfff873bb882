import { act, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { AuthScreenNavigator } from '@/app/navigation/AuthScreenNavigator';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { AllCountriesListScreen } from '@/screens/auth/allCountriesList/AllCountriesListScreen';
import { CreateUserScreen } from '@/screens/auth/createUser/CreateUserScreen';
import { LoginModalScreen } from '@/screens/auth/loginModal/LoginModalScreen';
import { RequestNumberScreen } from '@/screens/auth/requestNumber/RequestNumberScreen';
import { VerificationCodeScreen } from '@/screens/auth/verificationCode/VerificationCodeScreen';
import type { FlagKey } from '@/state/flags/featureFlags';
import { updateFeatureFlags } from '@/state/session/sessionSlice';
import { countries } from '../../server/seeds/countries.ts';
import { connectServer } from './connectServer';
import { createStore } from './createStore';
import { fill, press } from './formActions';
import { renderWithApp } from './renderWithApp';
import { signIn } from './signIn';

interface FlowOptions {
  /** The first name of a seeded customer; a guest when absent. */
  customer?: string;
  flags?: FlagKey[];
  /** What the cart screen shows. */
  cart?: ReactElement;
}

export const GUEST_CART = { milk: [{}, {}], bread: [{}] };

/** A stand-in for "CartScreen" with every sign-in route above it, and Brazil selected. */
export async function openSignInFlow({ customer, flags = [], cart = <></> }: FlowOptions = {}) {
  const server = connectServer();
  const withFlags = countries.map((country) => ({ ...country, flag: `${country.isoCode}.webp` }));
  const store = createStore({
    cart: { productsMap: GUEST_CART },
    session: { countries: withFlags, selectedCountry: withFlags[0] },
  });
  store.dispatch(
    updateFeatureFlags(Object.fromEntries(flags.map((flag) => [flag, { isEnabled: true }]))),
  );
  if (customer) await signIn(server.world, store, customer);
  const app = await renderWithApp(cart, {
    store,
    routeName: 'CartScreen',
    screens: {
      AuthStack: AuthScreenNavigator,
      AllCountriesListScreen,
      CreateUserScreen,
      LoginModalScreen,
      RequestNumberScreen,
      VerificationCodeScreen,
    },
  });
  const sentCode = () => server.world.textMessages.at(-1)?.code ?? '';
  return {
    ...server,
    ...app,
    sentCode,
    wrongCode: () => (sentCode() === '000000' ? '000001' : '000000'),
    /** Types a code once the code screen is open, by default the one that was sent last. */
    enterCode: async (code?: string) => {
      await screen.findByRole('textbox', { name: 'Code' });
      await fill('Code', code ?? sentCode());
    },
    requestCode: async (number: string, redirectAfterAuth?: string) => {
      act(() =>
        navigationRef.navigate('AuthStack', {
          screen: 'LoginScreen',
          params: { redirectAfterAuth },
        }),
      );
      await fill('Phone Number', number);
      await press('Continue');
    },
  };
}
