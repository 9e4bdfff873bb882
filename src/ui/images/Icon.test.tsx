import { globSync, readFileSync } from 'node:fs';
import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { Icon, type IconName, iconNames } from './Icon';

const drawn = () => {
  const icon = screen.getByTestId('icon');
  return [icon.getAttribute('width'), icon.getAttribute('height'), icon.getAttribute('color')];
};

test.each([
  ['its natural size and default colour', {}, ['32', '32', '#FFC431']],
  [
    'its defaults for a size of 0 and an empty colour',
    { size: 0, color: '' },
    ['32', '32', '#FFC431'],
  ],
  ['`size` rather than `width`', { size: 12, width: 40, height: 20 }, ['12', '12', '#FFC431']],
  ['a width and a height', { width: 40, height: 20 }, ['40', '20', '#FFC431']],
  ['`fill` rather than `color`', { color: 'red', fill: 'blue' }, ['32', '32', 'blue']],
])('an icon has %s', (_what, props, expected) => {
  render(<Icon name="rating-star-fill" {...props} />);
  expect(drawn()).toEqual(expected);
});

test('an unknown or missing name renders nothing', () => {
  const { container } = render(
    <>
      <Icon name={'sent-by-a-server' as IconName} />
      <Icon />
    </>,
  );
  expect(container.childElementCount).toBe(0);
});

// TypeScript checks the `name` prop, but not icon names in untyped string tables.
test('the registry has every icon that the app names', () => {
  const named = /\b(?:[a-z]+I|i)con(?:Name)?"?\s*[:=]\s*\{?\s*['"]([\w-]+)['"]/g;
  const names = globSync('src/**/*.{ts,tsx}', { exclude: ['**/*.test.*', '**/*.generated.ts'] })
    .flatMap((file) => [...readFileSync(file, 'utf8').matchAll(named)])
    .map(([, name]) => name as IconName);
  expect(names.filter((name) => !iconNames.includes(name))).toEqual([]);
});
