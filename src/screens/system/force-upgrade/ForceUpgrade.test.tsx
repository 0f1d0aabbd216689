/*
 * Checks which link the force upgrade screen opens and when it hides its button. In each table
 * row, an expected URL of `undefined` means both that no button is shown and that no link is
 * opened.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { linksFake } from '@/platform/links/fake';
import { ForceUpgradeScreen } from '.';

it.each([
  [
    'opens the first upgrade link',
    { links: [{ link: 'https://a.example' }], appLink: 'https://b.example' },
    'https://a.example',
  ],
  ['opens `appLink` if `links` is empty', { links: [], appLink: 'https://b.example' }, 'https://b.example'],
  ['hides the upgrade button if there is no link', { links: [], appLink: '' }, undefined],
  ['hides the upgrade button if the version check is missing', undefined, undefined],
])('%s', async (_title, appVersionCheck, expectedUrl) => {
  // Without the reset, a link opened by an earlier row would still be at index 0.
  linksFake.reset();
  render(<ForceUpgradeScreen appVersionCheck={appVersionCheck} />);
  const button = screen.queryByRole('button');
  expect(button !== null).toBe(expectedUrl !== undefined);
  if (button) await act(async () => fireEvent.press(button));
  expect(linksFake.openedTargets[0]).toBe(expectedUrl);
});
