import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { Text, View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { device } from '@/platform/device';
import { PressableView } from '.';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
device.os = 'web';

const root = createRoot(document.body.appendChild(document.createElement('div')));
const renderElement = (element: React.ReactNode) => act(async () => root.render(element));
const getFocusedElement = () => document.activeElement as HTMLElement;
const pressKey = (key: string, options = {}) =>
  act(
    async () =>
      void getFocusedElement().dispatchEvent(
        new KeyboardEvent('keydown', { key, bubbles: true, ...options }),
      ),
  );

it('moves the selection within a radio group with the arrow keys', async () => {
  const selectedNames: string[] = [];
  const createPressHandler = (name: string) => () => void selectedNames.push(name);
  await renderElement(
    <View role="radiogroup">
      {['a', 'b', 'c'].map((name) => (
        <PressableView key={name} role="radio" disabled={name === 'b'} onPress={createPressHandler(name)}>
          <Text>{name}</Text>
        </PressableView>
      ))}
    </View>,
  );
  await act(async () => document.querySelector<HTMLElement>('[role=radio]')!.focus());
  for (const key of ['ArrowDown', 'ArrowRight', 'ArrowUp', 'Tab']) await pressKey(key);
  // Alt+Left navigates back in the browser, so it must not select a radio button.
  await pressKey('ArrowLeft', { altKey: true });
  expect(selectedNames).toEqual(['c', 'a', 'c']);
  expect(getFocusedElement().textContent).toBe('c');
});

it('ignores presses on a disabled button unless `onDisabledPress` is set', async () => {
  const [onPress, onDisabledPress] = [jest.fn(), jest.fn()];
  const renderPayButton = (props: object) =>
    renderElement(<Button title="Pay" onPress={onPress} {...props} />);
  const clickAndGetState = () => {
    const button = document.querySelector('button')!;
    button.click();
    return [button.getAttribute('aria-disabled'), button.disabled, button.tabIndex];
  };
  await renderPayButton({});
  expect(clickAndGetState()).toEqual([null, false, 0]);
  await renderPayButton({ disabled: true });
  expect(clickAndGetState()).toEqual(['true', false, -1]);
  expect([onPress.mock.calls.length, onDisabledPress.mock.calls.length]).toEqual([1, 0]);
  await renderPayButton({ disabled: true, onDisabledPress });
  expect(clickAndGetState()).toEqual(['true', false, 0]);
  expect([onPress.mock.calls.length, onDisabledPress.mock.calls.length]).toEqual([1, 1]);
  await renderPayButton({ disabled: true, loading: true, onDisabledPress });
  expect(clickAndGetState()).toEqual(['true', false, -1]);
  await renderPayButton({});
  expect(clickAndGetState()).toEqual([null, false, 0]);
  expect([onPress.mock.calls.length, onDisabledPress.mock.calls.length]).toEqual([2, 1]);
});
