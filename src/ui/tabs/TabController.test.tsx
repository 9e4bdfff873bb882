import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { TabController } from './TabController';

const items = ['Fruit', 'Bread', 'Cheese'].map((label) => ({ label }));
const selectedTab = () => screen.getByRole('tab', { selected: true }).textContent;

function setup(props: { initialIndex?: number; selectedIndex?: number }) {
  const calls: unknown[] = [];
  render(
    <TabController
      items={items}
      onBeforeChangeIndex={(...indexes) => calls.push(['before', ...indexes])}
      onChangeIndex={(...indexes) => calls.push(['after', ...indexes])}
      {...props}
    >
      <TabController.TabBar />
    </TabController>,
  );
  return calls;
}

test.each([
  [{ initialIndex: 2, selectedIndex: 0 }, 'Cheese'],
  [{ initialIndex: 2, selectedIndex: 1 }, 'Bread'],
])('%o starts on %s', (props, tab) => {
  setup(props);
  expect(selectedTab()).toBe(tab);
});

test('a tab change is reported before and after its animation, with the new and old index', async () => {
  const calls = setup({ initialIndex: 1 });
  await new Promise(requestAnimationFrame);
  fireEvent.click(screen.getByText('Bread'));
  fireEvent.click(screen.getByText('Cheese'));
  await waitFor(() => expect(selectedTab()).toBe('Cheese'));
  await waitFor(() =>
    expect(calls).toEqual([
      ['before', 2, 1],
      ['after', 2, 1],
    ]),
  );
});

test.each([
  { left: ['Cheese', 'Milk'], selected: 'Cheese', changes: [] },
  { left: ['Fruit', 'Bread', 'Milk'], selected: 'Milk', changes: [[2, 2]] },
])('when the tabs become $left, $selected is selected', async ({ left, selected, changes }) => {
  const onChangeIndex = vi.fn<(index: number, previousIndex: number) => void>();
  const tabsOf = (labels: string[]) => (
    <TabController
      items={labels.map((label) => ({ label }))}
      initialIndex={2}
      onChangeIndex={onChangeIndex}
    >
      <TabController.TabBar />
    </TabController>
  );
  const { rerender } = render(tabsOf(['Fruit', 'Bread', 'Cheese', 'Milk']));
  await new Promise(requestAnimationFrame);
  rerender(tabsOf(left));
  await waitFor(() => expect(selectedTab()).toBe(selected));
  expect(onChangeIndex.mock.calls).toEqual(changes);
});
