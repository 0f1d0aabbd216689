import { onBackKey, onEscape, pressBack } from '.';

jest.unmock('.');
jest.useFakeTimers();

const pressKey = (init: KeyboardEventInit = {}, target: EventTarget = document.body) => {
  target.dispatchEvent(
    new KeyboardEvent('keydown', { key: 'Escape', bubbles: true, cancelable: true, ...init }),
  );
  jest.runAllTimers();
};

it('calls the back button handlers from newest to oldest until one of them handles the press', () => {
  const calledHandlers: string[] = [];
  const createHandler = (name: string, isHandled: boolean) => () => {
    calledHandlers.push(name);
    return isHandled;
  };
  const unsubscribers = [
    createHandler('screen', true),
    createHandler('sheet', true),
    createHandler('field', false),
  ].map(onBackKey);
  expect(pressBack()).toBe(true);
  expect(calledHandlers).toEqual(['field', 'sheet']);
  for (const unsubscribe of unsubscribers) unsubscribe();
  expect(pressBack()).toBe(false);
});

it('ignores Escape if the browser or another handler has already handled it', () => {
  const listener = jest.fn();
  const unsubscribe = onEscape(listener);
  const select = document.body.appendChild(document.createElement('select'));
  pressKey({ isComposing: true });
  pressKey({ key: 'Enter' });
  pressKey({}, select);
  select.addEventListener('keydown', (event) => event.preventDefault());
  pressKey({}, select);
  expect(listener).not.toHaveBeenCalled();
  pressKey();
  expect(listener).toHaveBeenCalledTimes(1);
  unsubscribe();
  pressKey();
  expect(listener).toHaveBeenCalledTimes(1);
});

it('closes an open layer when Escape is pressed in a text field, but does not leave the screen', () => {
  const [listener, closeLayer] = [jest.fn(), jest.fn(() => true)];
  const unsubscribers = [onEscape(listener), onBackKey(closeLayer)];
  const field = document.body.appendChild(document.createElement('input'));
  field.addEventListener('keydown', (event) => event.stopPropagation());
  pressKey({}, field);
  expect([closeLayer.mock.calls.length, listener.mock.calls.length]).toEqual([1, 0]);
  for (const unsubscribe of unsubscribers) unsubscribe();
});
