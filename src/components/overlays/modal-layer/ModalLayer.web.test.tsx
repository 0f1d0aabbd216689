import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { Text } from 'react-native';
import { ModalLayer } from '.';

jest.useFakeTimers();
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

it('draws a layer that is taken away on its way out, and one that has closed no more', async () => {
  const root = createRoot(document.createElement('div'));
  const draw = (visible: boolean | null) =>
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

  await draw(true);
  await pass();
  await draw(null);
  expect(document.body.textContent).toBe('');
  expect(leaving()).toMatchObject({ textContent: 'Sorry', inert: true });
  await pass();
  expect(leaving()).toBeNull();

  await draw(true);
  await draw(false);
  await pass();
  await draw(null);
  expect(leaving()).toBeNull();
});
