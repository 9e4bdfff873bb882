import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderWithApp } from '@/testing/renderWithApp';
import { StepperInput } from '../stepper/StepperInput';
import { overlayPlaces } from './overlayPlaces';
import { ProductAttributes } from './ProductAttributes';
import {
  HorizontalProductCard,
  type ProductCardLayoutProps,
  VerticalProductCard,
} from './productCardLayouts';

test.each([
  // Maximum, soon to expire, cold; then the places of ad, maximum, soon to expire and attributes.
  [false, false, false, 'bottom hidden hidden hidden'],
  [false, false, true, 'bottom hidden hidden bottom'],
  [false, true, false, 'bottom hidden bottom hidden'],
  [false, true, true, 'bottom hidden top bottom'],
  [true, false, false, 'top bottom hidden hidden'],
  [true, false, true, 'bottom top hidden bottom'],
  [true, true, false, 'top top bottom hidden'],
  [true, true, true, 'bottom top bottom hidden'],
])('maximum %s, expiring %s, cold %s: %s', (isMaxQuantitySold, isSoonToExpire, isCold, places) => {
  const result = overlayPlaces({
    isMaxQuantitySold,
    isSoonToExpire,
    willShowProductAttributes: isCold,
  });
  expect(Object.values(result).join(' ')).toBe(places);
});

const labels = {
  tag: 'Ad',
  maxQuantityLabel: 'Max',
  outOfStockLabel: 'Out',
  unavailableLabel: 'Gone',
  freeTagLabel: 'Free',
};

test.each<[ProductCardLayoutProps, string]>([
  [{ productAttributes: ['Refrigerated'] }, 'AdRefrigerated'],
  [{ productAttributes: ['Refrigerated'], isOutOfStock: true }, 'Out'],
  [{ isOutOfStock: true, isMaxQuantitySold: true }, 'AdMaxOut'],
  [{ isOutOfStock: true, isUnavailable: true }, 'Gone'],
  [{ discountTag: '-5%', bundleId: 'b', bundleIndicationLabel: 'Deal' }, 'Deal-5%Ad'],
  [{ discountTag: '-5%', discountTagCanceled: true, bundleIndicationLabel: 'Deal' }, 'Ad'],
  [{ showFreeTag: true, count: 2, price: '3', priceFormatter: (price) => `$${price}` }, '$3Ad'],
])('a vertical card with %j reads "%s"', async (props, text) => {
  const { container } = await renderWithApp(<VerticalProductCard {...labels} {...props} />);
  expect(container.textContent).toBe(text);
});

test.each([
  [undefined, 4, 'two-times-multiplier-small'],
  [undefined, 8, undefined],
  [3, 15, 'five-times-multiplier-small'],
  [3, 4, undefined],
])('with a default multiplier of %s, %i shows the icon %s', async (usual, multiplier, icon) => {
  const flag = { isEnabled: false, metadata: { loyaltyDefaultMultiplier: usual } };
  await renderWithApp(<VerticalProductCard loyaltyMultiplier={multiplier} />, {
    state: { session: { featureFlags: { loyaltyDefaultMultiplier: flag } } },
  });
  expect(screen.queryByTestId(/multiplier/)?.getAttribute('data-testid')).toBe(icon);
  expect(screen.queryAllByRole('img', { name: /^\d times the points$/ })).toHaveLength(
    icon ? 1 : 0,
  );
});

test.each([
  [false, true, 'Frozen'],
  [false, false, ''],
  [true, true, 'Frozen'],
  [true, false, 'Veganlower Sugar'],
])(
  'with the flag %s and featured %s the attributes read "%s"',
  async (isEnabled, isFeatured, text) => {
    const tags = ['Vegan', null, 'Frozen', 'Fresh', 'Soon to Expire', 'Lower Sugar', 'lower Sugar'];
    const { container } = await renderWithApp(
      <ProductAttributes attributes={tags} isFeaturedTag={isFeatured} />,
      {
        state: { session: { featureFlags: { showProductAttributes: { isEnabled } } } },
      },
    );
    expect(container.textContent).toBe(text);
  },
);

test.each([
  [{ isOutOfStock: true }, 1],
  [{ disabled: true }, 0],
])('with %j the buttons inside a card work and never open it', async (props, openings) => {
  const [onPress, onRemove, onChange] = [
    vi.fn<() => void>(),
    vi.fn<() => void>(),
    vi.fn<() => void>(),
  ];
  await renderWithApp(
    <HorizontalProductCard
      productName="Milk"
      onPress={onPress}
      onRemoveButtonPress={onRemove}
      {...props}
    >
      <StepperInput itemName="Milk" onChange={onChange} />
    </HorizontalProductCard>,
  );
  screen.getAllByRole('button').forEach((button) => fireEvent.click(button));
  expect([onPress, onRemove, onChange].map(({ mock }) => mock.calls.length)).toEqual([0, 1, 1]);
  fireEvent.click(screen.getByText('Milk'));
  expect(onPress).toHaveBeenCalledTimes(openings);
});

test('a card with buttons inside is named without them, but with its price and tags', async () => {
  const props = { productName: 'Milk', price: 'R$ 9', compareAtPrices: ['R$ 12'] };
  await renderWithApp(
    <HorizontalProductCard {...labels} {...props} isOutOfStock onPress={vi.fn<() => void>()}>
      <StepperInput itemName="Milk" onChange={vi.fn<() => void>()} />
    </HorizontalProductCard>,
  );
  expect(screen.getByRole('link', { name: 'Milk Was R$ 12, now R$ 9 Out' })).toBeTruthy();
});

test('an offer is one link: its name, its prices as one sentence, and its tags', async () => {
  const prices = { price: 'R$ 9', compareAtPrices: ['R$ 12'] };
  await renderWithApp(
    <VerticalProductCard productName="Milk" tag="Ad" onPress={vi.fn<() => void>()} {...prices} />,
  );
  expect(screen.getByRole('link', { name: 'Milk Was R$ 12, now R$ 9 Ad' })).toBeTruthy();
});
