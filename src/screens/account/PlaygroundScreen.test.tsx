import { fireEvent, render, screen } from '@testing-library/react';
import { RawIntlProvider } from 'react-intl';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';
import { setupStore } from '@/app/store';
import { currentIntl } from '@/i18n/currentIntl';
import { PlaygroundScreen } from './PlaygroundScreen';

test.each([
  ['colors', 'HIGHLIGHT', 'highlightPrimary500', 'white'],
  ['icons', 'Chevron', 'chevron-down', 'trash'],
])('in %s the search for %s finds %s and not %s', (segment, term, found, other) => {
  render(
    <SafeAreaProvider>
      <Provider store={setupStore()}>
        <RawIntlProvider value={currentIntl}>
          <PlaygroundScreen />
        </RawIntlProvider>
      </Provider>
    </SafeAreaProvider>,
  );
  expect(screen.queryByTestId('playground-search')).toBeNull();
  fireEvent.click(screen.getByTestId(`playground-${segment}`));
  expect(screen.getByText(other)).toBeTruthy();
  fireEvent.change(screen.getByTestId('playground-search'), { target: { value: term } });
  expect(screen.getByText(found)).toBeTruthy();
  expect(screen.queryByText(other)).toBeNull();
});
