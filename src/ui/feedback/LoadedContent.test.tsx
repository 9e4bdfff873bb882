import { screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { renderWithApp } from '@/testing/renderWithApp';
import { LoadedContent } from './LoadedContent';

const FAILURE = 'Something went wrong, please try again.Try Again';
const empty = <Text>Nothing yet</Text>;

test.each<[string, Partial<ComponentProps<typeof LoadedContent>>, string]>([
  ['nothing has failed', {}, 'Content'],
  ['the first request runs', { isLoading: true, error: 'of the last try' }, ''],
  ['the first request fails', { error: 'Offline', empty }, FAILURE],
  ['a whole page fails', { isEmpty: true, failureIcon: 'empty-cart-icon' }, `Whoops!${FAILURE}`],
  ['the response is empty', { isEmpty: true, empty }, 'Nothing yet'],
  ['the response is empty and should not be', { isEmpty: true }, FAILURE],
  ['a refresh runs', { isLoading: true, isEmpty: false }, 'Content'],
  ['a refresh fails', { error: 'Offline', isEmpty: false }, 'Content'],
])('when %s', async (_, props, shown) => {
  await renderWithApp(
    <div data-testid="box">
      <LoadedContent onRetry={vi.fn<() => void>()} {...props}>
        <Text>Content</Text>
      </LoadedContent>
    </div>,
  );
  expect(screen.getByTestId('box').textContent).toBe(shown);
  expect(Boolean(screen.queryByRole('alert'))).toBe(shown.endsWith(FAILURE));
  expect(Boolean(screen.queryByRole('progressbar'))).toBe(shown === '');
});
