/*
 * Checks keyboard navigation in the web option list by rendering it into a real DOM container.
 * Keys are dispatched on whichever element has the focus, so each press starts where the previous
 * one ended.
 */
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { OptionList } from './OptionList';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const optionNames = ['Ada', 'Alan', 'Barbara', 'Alonzo', 'Grace'];
const getFocusedText = () => document.activeElement?.textContent;
const pressKey = (key: string, timeStamp = 0) => {
  const event = new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true });
  // `timeStamp` is read-only on events, so an own property shadows it. Type-ahead compares these
  // values with its 700 ms limit.
  Object.defineProperty(event, 'timeStamp', { value: timeStamp });
  act(() => void document.activeElement!.dispatchEvent(event));
};

it('focuses the selected option first, and moves the focus with arrow keys, Home, End and type-ahead', async () => {
  const container = document.body.appendChild(document.createElement('div'));
  const options = optionNames.map((name) => ({
    name,
    selected: name === 'Alan',
    disabled: name === 'Barbara',
  }));
  const onSelect = jest.fn();
  await act(async () => createRoot(container).render(<OptionList options={options} onSelect={onSelect} />));
  expect(getFocusedText()).toBe('Alan');

  const focusedNames = ['ArrowDown', 'ArrowDown', 'ArrowDown', 'ArrowUp', 'Home', 'ArrowUp', 'End'].map(
    (key) => {
      pressKey(key);
      return getFocusedText();
    },
  );
  // Barbara is disabled and gets skipped. At either end the focus stays put, as there is no
  // further option.
  expect(focusedNames).toEqual(['Alonzo', 'Grace', 'Grace', 'Alonzo', 'Ada', 'Ada', 'Grace']);

  // Letters typed in quick succession are combined. After a pause, the next letter starts a new search.
  for (const [index, key] of [...'al'].entries()) pressKey(key, 1000 + index);
  // From Grace, `a` wraps round to Ada. `al` then searches from Ada onwards and finds Alan.
  expect(getFocusedText()).toBe('Alan');
  pressKey('a', 3000);
  expect(getFocusedText()).toBe('Alonzo');
  pressKey('ArrowRight');
  expect(onSelect).not.toHaveBeenCalled();
});
