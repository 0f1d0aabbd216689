import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { OptionList } from './OptionList';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const names = ['Ada', 'Alan', 'Barbara', 'Alonzo', 'Grace'];
const focused = () => document.activeElement?.textContent;
const press = (key: string, timeStamp = 0) => {
  const event = new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true });
  Object.defineProperty(event, 'timeStamp', { value: timeStamp });
  act(() => void document.activeElement!.dispatchEvent(event));
};

it('opens at the chosen option and is moved through by keys', async () => {
  const page = document.body.appendChild(document.createElement('div'));
  const options = names.map((name) => ({ name, selected: name === 'Alan', disabled: name === 'Barbara' }));
  const onSelect = jest.fn();
  await act(async () => createRoot(page).render(<OptionList options={options} onSelect={onSelect} />));
  expect(focused()).toBe('Alan');

  const visited = ['ArrowDown', 'ArrowDown', 'ArrowDown', 'ArrowUp', 'Home', 'ArrowUp', 'End'].map((key) => {
    press(key);
    return focused();
  });
  expect(visited).toEqual(['Alonzo', 'Grace', 'Grace', 'Alonzo', 'Ada', 'Ada', 'Grace']);

  // The first letters of a name, and after a pause those of another.
  for (const [index, key] of [...'al'].entries()) press(key, 1000 + index);
  expect(focused()).toBe('Alan');
  press('a', 3000);
  expect(focused()).toBe('Alonzo');
  press('ArrowRight');
  expect(onSelect).not.toHaveBeenCalled();
});
