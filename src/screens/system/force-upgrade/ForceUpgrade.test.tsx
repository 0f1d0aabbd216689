import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { linksFake } from '@/platform/links/fake';
import { ForceUpgradeScreen } from '.';

it.each([
  [{ links: [{ link: 'https://a.example' }], appLink: 'https://b.example' }, 'https://a.example'],
  [{ links: [], appLink: 'https://b.example' }, 'https://b.example'],
  [{ links: [], appLink: '' }, undefined],
  [undefined, undefined],
])('shows the upgrade button only if there is a link: %j', async (appVersionCheck, expectedUrl) => {
  linksFake.reset();
  render(<ForceUpgradeScreen appVersionCheck={appVersionCheck} />);
  const button = screen.queryByRole('button');
  expect(button !== null).toBe(expectedUrl !== undefined);
  if (button) await act(async () => fireEvent.press(button));
  expect(linksFake.opened[0]).toBe(expectedUrl);
});
