import { onBackKey, onEscape, pressBack } from '.';

jest.unmock('.');
jest.useFakeTimers();

const press = (init: KeyboardEventInit = {}, target: EventTarget = document.body) => {
  target.dispatchEvent(
    new KeyboardEvent('keydown', { key: 'Escape', bubbles: true, cancelable: true, ...init }),
  );
  jest.runAllTimers();
};

it('asks the newest handler first, until one consumes the press', () => {
  const asked: string[] = [];
  const handler = (name: string, consumes: boolean) => () => {
    asked.push(name);
    return consumes;
  };
  const stops = [handler('screen', true), handler('sheet', true), handler('field', false)].map(onBackKey);
  expect(pressBack()).toBe(true);
  expect(asked).toEqual(['field', 'sheet']);
  for (const stop of stops) stop();
  expect(pressBack()).toBe(false);
});

it('leaves Escape to text composition, to open native fields and to whoever has taken it', () => {
  const heard = jest.fn();
  const stop = onEscape(heard);
  const select = document.body.appendChild(document.createElement('select'));
  press({ isComposing: true });
  press({ key: 'Enter' });
  press({}, select);
  select.addEventListener('keydown', (event) => event.preventDefault());
  press({}, select);
  expect(heard).not.toHaveBeenCalled();
  press();
  expect(heard).toHaveBeenCalledTimes(1);
  stop();
  press();
  expect(heard).toHaveBeenCalledTimes(1);
});

it('closes a layer from a text field that keeps its keys to itself, and leaves no screen from there', () => {
  const [heard, layer] = [jest.fn(), jest.fn(() => true)];
  const stops = [onEscape(heard), onBackKey(layer)];
  const field = document.body.appendChild(document.createElement('input'));
  field.addEventListener('keydown', (event) => event.stopPropagation());
  press({}, field);
  expect([layer.mock.calls.length, heard.mock.calls.length]).toEqual([1, 0]);
  for (const stop of stops) stop();
});
