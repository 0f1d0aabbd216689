import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { connectivity } from '.';

jest.unmock('.');
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
);

it('reports the connection as unknown, not as offline, until the phone has checked it', async () => {
  jest
    .mocked(NetInfo.fetch)
    .mockResolvedValue({ type: 'unknown', isConnected: false } as unknown as NetInfoState);
  expect(await connectivity.query()).toBeNull();
});
