import { Share } from 'react-native';
import { share } from '.';

jest.unmock('.');

it('hands an iPhone no empty URL, which it would take for a folder of the application', async () => {
  const shared = jest
    .spyOn(Share, 'share')
    .mockResolvedValue({ action: Share.sharedAction, activityType: undefined });
  await share({ message: 'Lamp', url: '' });
  await share({ message: 'Lamp', url: 'https://one.example/lamp' });
  expect(shared.mock.calls.map(([content]) => 'url' in content && content.url)).toEqual([
    undefined,
    'https://one.example/lamp',
  ]);
});
