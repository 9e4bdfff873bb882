import { expect, test } from 'vitest';
import { layOutStack } from './stackLayout';

const page = {};
const modal = { presentation: 'modal' } as const;
const overlay = { presentation: 'transparentModal' } as const;

test.each([
  ['android', [page, page, overlay], ['covered', 'visible', 'visible']],
  ['android', [page, overlay, page], ['covered', 'covered', 'visible']],
  ['ios', [page, page, modal], ['covered', 'receded', 'visible card']],
  ['ios', [page, modal, overlay], ['receded', 'visible card', 'visible']],
  ['ios', [page, modal, page], ['covered', 'receded card', 'visible card']],
  ['ios', [modal], ['visible']],
])('%s presents %j as %j', (os, screens, expected) => {
  const layouts = layOutStack(screens, os === 'ios');
  expect(layouts.map(({ visibility, isCard }) => visibility + (isCard ? ' card' : ''))).toEqual(
    expected,
  );
});
