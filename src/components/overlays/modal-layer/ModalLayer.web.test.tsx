import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { Text } from 'react-native';
import { ModalLayer } from '.';
import { trackLastFocus } from './layers.web';

// As the frame of every screen does.
beforeAll(trackLastFocus);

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

it('returns the focus to a field that had given it up with the keyboard before the layer came', async () => {
  const field = document.body.appendChild(document.createElement('input'));
  const root = createRoot(document.createElement('div'));
  const show = (visible: boolean) =>
    act(async () =>
      root.render(
        <ModalLayer visible={visible}>
          <Text>Wrong password</Text>
        </ModalLayer>,
      ),
    );
  field.focus();
  field.blur();
  await show(true);
  expect(document.activeElement?.textContent).toBe('Wrong password');
  await show(false);
  expect(document.activeElement).toBe(field);
});
