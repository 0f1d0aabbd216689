/*
 * Renders rows into a real DOM container, because the order of elements and the focus are what is
 * being checked.
 */
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { Text } from 'react-native';
import { Cell } from './Cell.web';

// Tells React that this environment supports `act`; otherwise it logs warnings.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

test('sorts recycled rows in the DOM by their position on screen, and keeps the focus', async () => {
  const container = document.body.appendChild(document.createElement('div'));
  const root = createRoot(container);
  /** Renders `[key, index]` rows like a recycling list: a row keeps its element when its index changes. */
  const renderRows = async (...rows: [string, number][]) => {
    // Awaiting an async `act` also lets the sort run, which the cell queues as a microtask.
    await act(async () =>
      root.render(
        rows.map(([key, index]) => (
          <Cell key={key} index={index}>
            <Text {...{ tabIndex: 0 }}>{`${key}${index}`}</Text>
          </Cell>
        )),
      ),
    );
    return container.textContent;
  };
  expect(await renderRows(['a', 0], ['b', 1], ['c', 2], ['d', 3])).toBe('a0b1c2d3');
  expect(await renderRows(['a', 4], ['b', 1], ['c', 2], ['d', 3])).toBe('b1c2d3a4');

  // After the last sort the first element is row b. It moves to index 6 next, so the other rows
  // have to be placed before it.
  const focusedElement = container.children[0]!.firstElementChild as HTMLElement;
  focusedElement.focus();
  expect(await renderRows(['a', 4], ['b', 6], ['c', 5], ['d', 3], ['e', 2])).toBe('e2d3a4c5b6');
  expect(document.activeElement).toBe(focusedElement);
  await act(async () => root.unmount());
});
