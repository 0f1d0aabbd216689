import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { Text } from 'react-native';
import { ModalLayer } from '.';

jest.useFakeTimers();
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

it('renders a layer that is taken away on its way out, and one that has closed no more', async () => {
  const root = createRoot(document.createElement('div'));
  const show = (visible: boolean | null) =>
    act(async () =>
      root.render(
        visible === null ? null : (
          <ModalLayer visible={visible} animation="slide">
            <Text>Sorry</Text>
          </ModalLayer>
        ),
      ),
    );
  const pass = () => act(async () => jest.advanceTimersByTime(250));
  const leaving = () => document.querySelector('html > :not(head, body)');

  await show(true);
  await pass();
  await show(null);
  expect(document.body.textContent).toBe('');
  expect(leaving()).toMatchObject({ textContent: 'Sorry', inert: true });
  await pass();
  expect(leaving()).toBeNull();

  await show(true);
  await show(false);
  await pass();
  await show(null);
  expect(leaving()).toBeNull();
});
