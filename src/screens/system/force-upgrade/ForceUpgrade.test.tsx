import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { linksFake } from '@/platform/links/fake';
import { ForceUpgradeScreen } from '.';

it.each([
  [{ links: [{ link: 'https://a.example' }], appLink: 'https://b.example' }, 'https://a.example'],
  [{ links: [], appLink: 'https://b.example' }, 'https://b.example'],
  [{ links: [], appLink: '' }, undefined],
  [undefined, undefined],
])('offers a newer version only where there is one: %j', async (appVersionCheck, opened) => {
  linksFake.reset();
  render(<ForceUpgradeScreen appVersionCheck={appVersionCheck} />);
  const button = screen.queryByRole('button');
  expect(button !== null).toBe(opened !== undefined);
  if (button) await act(async () => fireEvent.press(button));
  expect(linksFake.opened[0]).toBe(opened);
});
