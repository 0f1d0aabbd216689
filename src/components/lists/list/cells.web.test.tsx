/*
 * Gives rows new indexes while their keys stay the same, then reads the container's text to see
 * the order of the elements.
 */
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { Text } from 'react-native';
import { Cell } from './cells.web';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

test('recycled rows stand in the page in the order in which they are seen, and keep the focus', async () => {
  const page = document.body.appendChild(document.createElement('div'));
  const root = createRoot(page);
  /** Each letter is a row that keeps its place in the markup while its index changes. */
  const show = async (...rows: [string, number][]) => {
    await act(async () =>
      root.render(
        rows.map(([key, index]) => (
          <Cell key={key} index={index}>
            <Text {...{ tabIndex: 0 }}>{`${key}${index}`}</Text>
          </Cell>
        )),
      ),
    );
    return page.textContent;
  };
  expect(await show(['a', 0], ['b', 1], ['c', 2], ['d', 3])).toBe('a0b1c2d3');
  // Only row a changes its index, from 0 to 4, yet its element has to move behind d3.
  expect(await show(['a', 4], ['b', 1], ['c', 2], ['d', 3])).toBe('b1c2d3a4');

  const focused = page.children[0]!.firstElementChild as HTMLElement;
  focused.focus();
  // The focused row b goes from first to last, and the new row e, which React appends, comes
  // first. Re-inserting b itself would blur it, which the next check would catch.
  expect(await show(['a', 4], ['b', 6], ['c', 5], ['d', 3], ['e', 2])).toBe('e2d3a4c5b6');
  expect(document.activeElement).toBe(focused);
  await act(async () => root.unmount());
});
