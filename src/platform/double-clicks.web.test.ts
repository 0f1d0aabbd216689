import { ignoreSecondClicks } from './double-clicks.web';

ignoreSecondClicks();

const heard: string[] = [];

/** Puts a button on the page, which counts its clicks under its name. */
function add(name: string, place: Element = document.body) {
  const button = place.appendChild(document.createElement('button'));
  button.textContent = name;
  button.addEventListener('click', () => heard.push(name));
  return (detail: number) => button.dispatchEvent(new MouseEvent('click', { bubbles: true, detail }));
}

/** A finger touches the page at this height. What it clicks follows. */
function touch(timeStamp: number, clientY = 0) {
  const press = new MouseEvent('pointerdown', { clientY });
  for (const [name, value] of Object.entries({ pointerType: 'touch', timeStamp }))
    Object.defineProperty(press, name, { value });
  window.dispatchEvent(press);
}
afterEach(() => {
  document.body.replaceChildren();
  heard.length = 0;
});

test('the second click of two reaches only what the first one has met', () => {
  const confirm = add('Confirm');
  confirm(1);
  const cash = add('Cash');
  cash(2);
  expect(heard).toEqual(['Confirm']);
  cash(1);
  // Steppers are pressed this fast.
  for (const count of [2, 3]) cash(count);
  expect(heard).toEqual(['Confirm', 'Cash', 'Cash', 'Cash']);
  // Who goes on clicking means it.
  add('Card')(3);
  expect(heard.at(-1)).toBe('Card');
});

test('taps go by the time and the place of the finger, whatever their numbers', () => {
  const [coffee, juice] = [add('Coffee'), add('Juice')];
  const taps = [
    [coffee, 1000, 0, 1],
    // An iPhone calls the second tap the first too.
    [juice, 1300, 20, 1],
    [juice, 1450, 20, 1],
    // Android takes neighbours for one place.
    [coffee, 1600, 64, 2],
    [coffee, 1700, 64, 3],
  ] as const;
  for (const [click, time, height, number] of taps) {
    touch(time, height);
    click(number);
  }
  expect(heard).toEqual(['Coffee', 'Juice', 'Coffee', 'Coffee']);
});

test.each(['Chromium', 'Firefox'])(
  'after a double tap a screen reader presses what it likes in %s',
  (browser) => {
    const [confirm, cash] = [add('Confirm'), add('Cash')];
    touch(3000);
    confirm(1);
    touch(3200);
    cash(1);
    // Firefox numbers these clicks like those of a finger, and sends nothing before them.
    if (browser === 'Chromium')
      document.body.dispatchEvent(new MouseEvent('mousedown', { bubbles: true, detail: 0 }));
    cash(1);
    expect(heard).toEqual(['Confirm', 'Cash']);
  },
);

test('two fast clicks on the back arrow go back twice, and keys are never ignored', () => {
  add('Back')(1);
  document.body.replaceChildren();
  add('Back')(2);
  add('Other')(0);
  expect(heard).toEqual(['Back', 'Back', 'Other']);
});

test('two fast clicks on OK close one of two alerts', () => {
  for (const count of [1, 2]) {
    document.body.replaceChildren();
    const alert = document.body.appendChild(document.createElement('div'));
    alert.setAttribute('role', 'alertdialog');
    add('OK', alert)(count);
  }
  expect(heard).toEqual(['OK']);
});
