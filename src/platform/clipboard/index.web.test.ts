import { copyText } from '.';

jest.unmock('.');

it('copies with a temporary text field if the clipboard API is missing, and restores the focus', async () => {
  const input = document.body.appendChild(document.createElement('input'));
  input.focus();
  let copiedText = '';
  document.execCommand = () => {
    copiedText = (document.activeElement as HTMLTextAreaElement).value;
    return true;
  };
  expect(await copyText('a\nb')).toBe(true);
  expect(copiedText).toBe('a\nb');
  expect(document.activeElement).toBe(input);
  expect(document.querySelector('textarea')).toBeNull();

  document.execCommand = () => false;
  expect(await copyText('c')).toBe(false);
});
