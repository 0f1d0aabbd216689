import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { InertContainer } from './InertContainer';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

jest.useFakeTimers();
const root = createRoot(document.body.appendChild(document.createElement('div')));
const focused = () => document.activeElement?.textContent;

/** The groups of a screen, each a list of its buttons, above a tab bar in the frame around it. */
const show = async (groups: string[], isCovered = false) => {
  await act(async () =>
    root.render(
      <InertContainer route="Main" isInert={false}>
        <InertContainer route="Cart" isInert={isCovered}>
          {groups.map((names, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a group keeps its place
            <section key={place}>
              {[...names].map((name) => (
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
  await act(async () => jest.advanceTimersByTime(50));
};

const press = (name: string) =>
  act(async () =>
    [...document.querySelectorAll('button')].find(({ textContent }) => textContent === name)?.focus(),
  );

it('a control that goes away leaves the focus to the next one of its screen, or the last', async () => {
  await show(['ab', 'cd', 'e']);
  await press('a');
  await show(['b', 'cd', 'e']);
  expect(focused()).toBe('b');
  await press('d');
  await show(['b', 'c', 'e']);
  expect(focused()).toBe('e');
  await show(['b', 'c', '']);
  expect(focused()).toBe('c');
  await act(async () => (document.activeElement as HTMLElement).blur());
  await show(['b']);
  expect(document.activeElement).toBe(document.body);
  await press('b');
  await show([]);
  expect(document.activeElement).toBe(document.body);
});

it('and one that went while its screen was covered does so afterwards', async () => {
  await show(['abc']);
  await press('b');
  await show(['abc'], true);
  // A browser takes the focus out of what becomes inert.
  (document.activeElement as HTMLElement).blur();
  await show(['ac'], true);
  expect(document.activeElement).toBe(document.body);
  await show(['ac']);
  expect(focused()).toBe('c');
});
