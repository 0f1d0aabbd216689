/*
 * Renders the layer into detached roots and checks the results in the shared `document`, because
 * the layer portals itself into the body. The tests cover the exit animation, the return of focus,
 * and the insets. Time is faked, so an animation ends only when a test advances the timers.
 */
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { Text } from 'react-native';
import { InsetsProvider, useWindow } from '@/platform/window';
import { ModalLayer } from '.';
import { trackLastFocus } from './layers.web';

jest.unmock('@/platform/window');

// Start the focus tracking, as every screen does in the app.
beforeAll(trackLastFocus);

jest.useFakeTimers();
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

it('plays the exit animation of an unmounted layer, unless the layer was already closed', async () => {
  const root = createRoot(document.createElement('div'));
  const renderLayer = (visible: boolean | null) =>
    act(async () =>
      root.render(
        visible === null ? null : (
          <ModalLayer visible={visible} animation="slide">
            <Text>Sorry</Text>
          </ModalLayer>
        ),
      ),
    );
  const finishAnimation = () => act(async () => jest.advanceTimersByTime(250));
  // Exit copies are appended to the root element beside the body, so an open layer in the body
  // never matches.
  const findExitingLayer = () => document.querySelector('html > :not(head, body)');

  await renderLayer(true);
  await finishAnimation();
  await renderLayer(null);
  expect(document.body.textContent).toBe('');
  expect(findExitingLayer()).toMatchObject({ textContent: 'Sorry', inert: true });
  await finishAnimation();
  expect(findExitingLayer()).toBeNull();

  await renderLayer(true);
  // Once its timer has fired, the hidden layer unmounts itself, so removing the parent afterwards
  // leaves nothing to copy.
  await renderLayer(false);
  await finishAnimation();
  await renderLayer(null);
  expect(findExitingLayer()).toBeNull();
});

it('returns the focus to a field that was blurred before the layer opened', async () => {
  const field = document.body.appendChild(document.createElement('input'));
  const root = createRoot(document.createElement('div'));
  const renderLayer = (visible: boolean) =>
    act(async () =>
      root.render(
        <ModalLayer visible={visible}>
          <Text>Wrong password</Text>
        </ModalLayer>,
      ),
    );
  field.focus();
  // Blurring makes the body the active element, so the layer must fall back to the last element
  // that `focusin` recorded.
  field.blur();
  await renderLayer(true);
  expect(document.activeElement?.textContent).toBe('Wrong password');
  await renderLayer(false);
  expect(document.activeElement).toBe(field);
});

const BottomInset = () => <Text>{`Bottom inset: ${useWindow().insets.bottom}`}</Text>;

it('ignores the insets of the screen that opened the layer', async () => {
  await act(async () =>
    createRoot(document.createElement('div')).render(
      <InsetsProvider insets={{ bottom: 49 }}>
        <ModalLayer visible>
          <BottomInset />
        </ModalLayer>
      </InsetsProvider>,
    ),
  );
  // React context passes through portals, so 49 would arrive here without the layer's own
  // `InsetsProvider`.
  expect(document.body.textContent).toContain('Bottom inset: 0');
});
