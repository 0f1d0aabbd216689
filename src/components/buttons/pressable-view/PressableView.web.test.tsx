import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { Text, View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { device } from '@/platform/device';
import { PressableView } from '.';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
device.os = 'web';

const root = createRoot(document.body.appendChild(document.createElement('div')));
const show = (element: React.ReactNode) => act(async () => root.render(element));
const active = () => document.activeElement as HTMLElement;
const press = (key: string, options = {}) =>
  act(
    async () => void active().dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true, ...options })),
  );

it('arrow keys choose the next radio button of their group', async () => {
  const chosen: string[] = [];
  const choose = (name: string) => () => void chosen.push(name);
  await show(
    <View role="radiogroup">
      {['a', 'b', 'c'].map((name) => (
        <PressableView key={name} role="radio" disabled={name === 'b'} onPress={choose(name)}>
          <Text>{name}</Text>
        </PressableView>
      ))}
    </View>,
  );
  await act(async () => document.querySelector<HTMLElement>('[role=radio]')!.focus());
  for (const key of ['ArrowDown', 'ArrowRight', 'ArrowUp', 'Tab']) await press(key);
  // With this key the browser goes back.
  await press('ArrowLeft', { altKey: true });
  expect(chosen).toEqual(['c', 'a', 'c']);
  expect(active().textContent).toBe('c');
});

it('a disabled button keeps the focus, and takes presses only to say why it is disabled', async () => {
  const [onPress, explain] = [jest.fn(), jest.fn()];
  const pay = (props: object) => show(<Button title="Pay" onPress={onPress} {...props} />);
  const state = () => {
    const button = document.querySelector('button')!;
    button.click();
    return [button.getAttribute('aria-disabled'), button.disabled, button.tabIndex];
  };
  await pay({});
  expect(state()).toEqual([null, false, 0]);
  await pay({ disabled: true });
  expect(state()).toEqual(['true', false, -1]);
  expect([onPress.mock.calls.length, explain.mock.calls.length]).toEqual([1, 0]);
  await pay({ disabled: true, onDisabledPress: explain });
  expect(state()).toEqual(['true', false, 0]);
  expect([onPress.mock.calls.length, explain.mock.calls.length]).toEqual([1, 1]);
  await pay({ disabled: true, loading: true, onDisabledPress: explain });
  expect(state()).toEqual(['true', false, -1]);
  await pay({});
  expect(state()).toEqual([null, false, 0]);
  expect([onPress.mock.calls.length, explain.mock.calls.length]).toEqual([2, 1]);
});
