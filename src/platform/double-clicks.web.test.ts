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
});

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
