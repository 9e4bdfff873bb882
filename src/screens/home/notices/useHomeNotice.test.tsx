import { act, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { hubEtaLookup } from '@/state/hub/hubSlice';
import type { HubEta } from '@/state/hub/hubTypes';
import { EtaType } from '@/state/schemaEnums.generated';
import { createStore } from '@/testing/createStore';
import { renderWithApp } from '@/testing/renderWithApp';
import { useHomeNotice } from './useHomeNotice';

const Header = () => useHomeNotice(() => false).header;

test('a warning about rain that ends in sight leaves no empty strip', async () => {
  vi.spyOn(Element.prototype, 'getBoundingClientRect').mockReturnValue(
    new DOMRect(0, 100, 375, 60),
  );
  const etaOf = (type: string, comment: string) => ({ eta: { type, comment } }) as HubEta;
  const store = createStore({ hub: { hubEta: etaOf(EtaType.SevereWeather, 'Rain') } });
  await renderWithApp(<Header />, { store });
  act(() => void store.dispatch(hubEtaLookup.fulfilled(etaOf(EtaType.Default, ''), 'next')));
  expect(screen.getByText(/Severe weather/)).toBeTruthy();
});
