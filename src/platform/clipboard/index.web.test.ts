import { copyText } from '.';

jest.unmock('.');

it('copies from a field where the browser offers no clipboard, and gives the focus back', async () => {
  const input = document.body.appendChild(document.createElement('input'));
  input.focus();
  let copied = '';
  document.execCommand = () => {
    copied = (document.activeElement as HTMLTextAreaElement).value;
    return true;
  };
  expect(await copyText('a\nb')).toBe(true);
  expect(copied).toBe('a\nb');
  expect(document.activeElement).toBe(input);
  expect(document.querySelector('textarea')).toBeNull();

  document.execCommand = () => false;
  expect(await copyText('c')).toBe(false);
});
