import { StackActions } from '@react-navigation/native';
import { act, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { renderWithApp } from '@/testing/renderWithApp';
import { BackdropContainer } from './BackdropContainer';

function Sheet() {
  return (
    <div data-testid="sheet">
      <BackdropContainer />
    </div>
  );
}

/** For each sheet, in stack order, whether it renders a backdrop. */
const dimming = () =>
  screen.getAllByTestId('sheet').map((sheet) => sheet.querySelector('[aria-hidden]') !== null);

test('of stacked sheets only the lowest renders a backdrop', async () => {
  await renderWithApp(<></>, { screens: { OpenHoursScreen: Sheet, TermsOfUseScreen: Sheet } });
  const openSheet = (name: string) =>
    act(() =>
      navigationRef.dispatch(StackActions.push(name, { presentation: 'transparentModal' })),
    );
  openSheet('OpenHoursScreen');
  await waitFor(() => expect(dimming()).toEqual([true]));
  openSheet('TermsOfUseScreen');
  await waitFor(() => expect(dimming()).toEqual([true, false]));
  act(() => navigationRef.goBack());
  await waitFor(() => expect(dimming()).toEqual([true]));
});
