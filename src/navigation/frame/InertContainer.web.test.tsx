/*
 * Checks on a real DOM where the focus goes when buttons disappear from a screen or the screen is
 * covered. Both tests render into one shared root, so each `renderScreen` call updates the
 * previous DOM, and a letter left out of a group removes its button. The tab lies outside the
 * inner container, which shows that focus never jumps there.
 */
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { InertContainer } from './InertContainer';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

jest.useFakeTimers();
const root = createRoot(document.body.appendChild(document.createElement('div')));
const getFocusedText = () => document.activeElement?.textContent;

/** Renders a screen with groups of buttons above a tab bar. Each letter in a group becomes a button. */
const renderScreen = async (groups: string[], isCovered = false) => {
  await act(async () =>
    root.render(
      <InertContainer route="Main" isInert={false}>
        <InertContainer route="Cart" isInert={isCovered}>
          {groups.map((buttonNames, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the order of the groups never changes
            <section key={index}>
              {[...buttonNames].map((name) => (
                <button key={name} type="button" tabIndex={0}>
                  {name}
                </button>
              ))}
            </section>
          ))}
        </InertContainer>
        <div tabIndex={0} role="tab" />
      </InertContainer>,
    ),
  );
  // The container moves the focus 50 ms after a removal, so the timer must run before the test
  // looks at the focus.
  await act(async () => jest.advanceTimersByTime(50));
};

const focusButton = (name: string) =>
  act(async () =>
    [...document.querySelectorAll('button')].find(({ textContent }) => textContent === name)?.focus(),
  );

it('moves the focus to the next control when the focused control is removed', async () => {
  await renderScreen(['ab', 'cd', 'e']);
  await focusButton('a');
  await renderScreen(['b', 'cd', 'e']);
  expect(getFocusedText()).toBe('b');
  // `d` goes while `c` stays before it, so the next control in document order is `e`, in the
  // following group.
  await focusButton('d');
  await renderScreen(['b', 'c', 'e']);
  expect(getFocusedText()).toBe('e');
  // Nothing follows `e` inside the inner container, so its last control, `c`, gets the focus.
  await renderScreen(['b', 'c', '']);
  expect(getFocusedText()).toBe('c');
  // After a deliberate blur, a removal must not pull the focus back.
  await act(async () => (document.activeElement as HTMLElement).blur());
  await renderScreen(['b']);
  expect(document.activeElement).toBe(document.body);
  await focusButton('b');
  await renderScreen([]);
  expect(document.activeElement).toBe(document.body);
});

it('focuses the next control when a screen is uncovered after its focused control was removed', async () => {
  await renderScreen(['abc']);
  await focusButton('b');
  await renderScreen(['abc'], true);
  // Blur the button, as a browser does when an element becomes inert.
  (document.activeElement as HTMLElement).blur();
  // The container picks `c` as the successor of `b` now, but can't focus it until the screen is
  // uncovered.
  await renderScreen(['ac'], true);
  expect(document.activeElement).toBe(document.body);
  await renderScreen(['ac']);
  expect(getFocusedText()).toBe('c');
});
