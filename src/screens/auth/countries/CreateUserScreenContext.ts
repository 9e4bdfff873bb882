import { createContext } from 'react';

/** How the screen around a `PhoneNumberInput` opens the country picker. */
export const CreateUserScreenContext = createContext({ onPressCountriesList: () => {} });
