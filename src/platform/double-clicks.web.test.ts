import { ignoreSecondClicks } from './double-clicks.web';

ignoreSecondClicks();

const clickedButtons: string[] = [];

/** Adds a button that records its clicks by name. Returns a function that clicks the button. */
function addButton(name: string, parent: Element = document.body) {
  const button = parent.appendChild(document.createElement('button'));
  button.textContent = name;
  button.addEventListener('click', () => clickedButtons.push(name));
  return (clickCount: number) =>
    button.dispatchEvent(new MouseEvent('click', { bubbles: true, detail: clickCount }));
}

/** Dispatches the `pointerdown` event of a touch at this vertical position, but not the click. */
function touchPage(timeStamp: number, clientY = 0) {
  const press = new MouseEvent('pointerdown', { clientY });
  for (const [name, value] of Object.entries({ pointerType: 'touch', timeStamp }))
    Object.defineProperty(press, name, { value });
  window.dispatchEvent(press);
}
afterEach(() => {
  document.body.replaceChildren();
  clickedButtons.length = 0;
});

test('ignores the second click of a double click if it hits a control that has just appeared', () => {
  const confirm = addButton('Confirm');
  confirm(1);
  const cash = addButton('Cash');
  cash(2);
  expect(clickedButtons).toEqual(['Confirm']);
  cash(1);
  // Fast clicks on the same control all count, for example on a quantity stepper.
  for (const clickCount of [2, 3]) cash(clickCount);
  expect(clickedButtons).toEqual(['Confirm', 'Cash', 'Cash', 'Cash']);
  // The third click in a row is intentional, so it counts even on a new control.
  addButton('Card')(3);
  expect(clickedButtons.at(-1)).toBe('Card');
});

test('detects double taps by time and position, regardless of the click count', () => {
  const [coffee, juice] = [addButton('Coffee'), addButton('Juice')];
  const taps = [
    [coffee, 1000, 0, 1],
    // iPhones report a click count of 1 even for the second tap.
    [juice, 1300, 20, 1],
    [juice, 1450, 20, 1],
    // Android keeps counting clicks even if the next tap hits a neighbouring control.
    [coffee, 1600, 64, 2],
    [coffee, 1700, 64, 3],
  ] as const;
  for (const [click, time, clientY, clickCount] of taps) {
    touchPage(time, clientY);
    click(clickCount);
  }
  expect(clickedButtons).toEqual(['Coffee', 'Juice', 'Coffee', 'Coffee']);
});

test.each(['Chromium', 'Firefox'])('accepts a screen reader’s click after a double tap in %s', (browser) => {
  const [confirm, cash] = [addButton('Confirm'), addButton('Cash')];
  touchPage(3000);
  confirm(1);
  touchPage(3200);
  cash(1);
  // Before a screen reader's click, Chromium sends a `mousedown` event with a click count of 0. Firefox sends
  // only the click, with a count of 1 as for taps.
  if (browser === 'Chromium')
    document.body.dispatchEvent(new MouseEvent('mousedown', { bubbles: true, detail: 0 }));
  cash(1);
  expect(clickedButtons).toEqual(['Confirm', 'Cash']);
});

test('goes back twice after a double click on the back arrow', () => {
  addButton('Back')(1);
  document.body.replaceChildren();
  addButton('Back')(2);
  addButton('Other')(0);
  expect(clickedButtons).toEqual(['Back', 'Back', 'Other']);
});

test('closes only one of two alerts after a double click on OK', () => {
  for (const clickCount of [1, 2]) {
    document.body.replaceChildren();
    const alert = document.body.appendChild(document.createElement('div'));
    alert.setAttribute('role', 'alertdialog');
    addButton('OK', alert)(clickCount);
  }
  expect(clickedButtons).toEqual(['OK']);
});
