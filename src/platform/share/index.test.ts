import { Share } from 'react-native';
import { share } from '.';

jest.unmock('.');

it("omits an empty URL, which iOS would treat as one of the app's folders", async () => {
  const shareSpy = jest
    .spyOn(Share, 'share')
    .mockResolvedValue({ action: Share.sharedAction, activityType: undefined });
  await share({ message: 'Lamp', url: '' });
  await share({ message: 'Lamp', url: 'https://one.example/lamp' });
  expect(shareSpy.mock.calls.map(([content]) => 'url' in content && content.url)).toEqual([
    undefined,
    'https://one.example/lamp',
  ]);
});
