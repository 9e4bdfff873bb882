import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import { renderWithApp } from '@/testing/renderWithApp';
import { CollapseView, type CollapseViewHandle } from './CollapseView';
import { ExpandableView } from './ExpandableView';

/** The test DOM has no layout, so this calls the `onLayout` that react-native-web has stored. */
function layOutContent(height: number) {
  const box = screen.getByText('content').parentElement as object;
  act(() => void Reflect.get(box, '__reactLayoutHandler')({ nativeEvent: { layout: { height } } }));
}

const clipHeight = () => screen.getByText('content').parentElement?.parentElement?.style.height;

test.each([
  [60, 40, false, '40px'],
  [60, 60.9, false, '60px'],
  [60, 61, true, '60px'],
  [41.6, 42, false, '41.6px'],
  [0, 40, true, '0px'],
])(
  'collapsed to %d, content %d high: toggle %s, box %s',
  async (collapsedHeight, height, hasToggle, box) => {
    await renderWithApp(
      <ExpandableView config={{ collapsedHeight }}>
        <p>content</p>
      </ExpandableView>,
    );
    expect(screen.queryByText('Show more') !== null).toBe(collapsedHeight === 0);
    layOutContent(height);
    expect(screen.queryByText('Show more') !== null).toBe(hasToggle);
    await waitFor(() => expect(clipHeight()).toBe(box));
  },
);

test('an expanded view follows its content and reports each state', async () => {
  const onChange = vi.fn<(state: string) => void>();
  await renderWithApp(
    <ExpandableView config={{ collapsedHeight: 60, onChange }}>
      <p>content</p>
    </ExpandableView>,
  );
  layOutContent(200);
  fireEvent.click(screen.getByText('Show more'));
  await waitFor(() => expect(clipHeight()).toBe('200px'));
  layOutContent(120);
  await waitFor(() => expect(clipHeight()).toBe('120px'));
  fireEvent.click(screen.getByText('Show less'));
  await waitFor(() => expect(clipHeight()).toBe('60px'));
  expect(onChange.mock.calls.flat()).toEqual(['collapsed', 'expanded', 'collapsed']);
});

test('a CollapseView is toggled by its header and by its handle', () => {
  const view = createRef<CollapseViewHandle>();
  render(
    <CollapseView
      ref={view}
      defaultExpanded
      renderHeader={(isExpanded, collapse, extend) => (
        <button onClick={isExpanded ? collapse : extend}>header</button>
      )}
    >
      <p>content</p>
    </CollapseView>,
  );
  fireEvent.click(screen.getByText('header'));
  expect(screen.queryByText('content')).toBeNull();
  act(() => view.current?.extend());
  expect(screen.getByText('content')).toBeTruthy();
});
