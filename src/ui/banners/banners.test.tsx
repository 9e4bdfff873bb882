import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { Badge } from '../badges/Badge';
import { BannerSmall } from './BannerSmall';
import { BannerSmallBadge } from './BannerSmallBadge';

const colorOf = (text: string) => getComputedStyle(screen.getByText(text)).color;
const source = { uri: 'https://x.test/a.webp' };

test('a banner shows a skeleton until its image loads, and a narrow one has no title', () => {
  const { container, rerender } = render(<BannerSmall source={source} title="Breakfast" />);
  const skeleton = () => container.querySelector('[aria-hidden=true]');
  expect(skeleton()).not.toBeNull();
  fireEvent.load(container.querySelector('img') as HTMLElement);
  expect(skeleton()).toBeNull();
  expect(screen.getByText('Breakfast')).toBeTruthy();
  rerender(<BannerSmall source={source} title="Breakfast" shape="banner-narrow" />);
  expect(screen.queryByText('Breakfast')).toBeNull();
});

test('a title keeps to the colours of its picture only while there is one', () => {
  const { container } = render(<BannerSmall source={source} title="Breakfast" titleColor="#000" />);
  expect(colorOf('Breakfast')).toBe('rgba(0, 0, 0, 1.00)');
  fireEvent.error(container.querySelector('img') as HTMLElement);
  expect(colorOf('Breakfast')).toBe('rgba(255, 255, 255, 1.00)');
});

test('the text colour of badges and ribbons contrasts with their background', () => {
  render(
    <>
      <Badge text="light" />
      <Badge text="strong" light={false} />
      <BannerSmallBadge light>white ribbon</BannerSmallBadge>
      <BannerSmallBadge>blue ribbon</BannerSmallBadge>
    </>,
  );
  const [blue, white] = ['rgba(23, 89, 255, 1.00)', 'rgba(255, 255, 255, 1.00)'];
  expect(['light', 'strong', 'white ribbon', 'blue ribbon'].map(colorOf)).toEqual([
    blue,
    white,
    blue,
    white,
  ]);
});
