/*
 * Renders the same list first as on a phone and then as in a browser, by changing `device.os`
 * between renders.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { device } from '@/platform/device';
import { deviceFake } from '@/platform/device/fake';
import { List } from './List';

// The test overwrites `device.os`, so the fake is restored for whatever runs next.
afterEach(deviceFake.reset);

test('replaces pull to refresh with a button in browsers, even if the list is empty', () => {
  const createList = (data: string[]) => (
    <List
      data={data}
      renderItem={({ item }) => <Text>{item}</Text>}
      onRefresh={jest.fn()}
      refreshing={false}
      ListHeaderComponent={() => <Text>Head</Text>}
      ListEmptyComponent={<Text>Nothing</Text>}
    />
  );
  const { rerender } = render(createList(['One']));
  expect(screen.queryByRole('button')).toBeNull();
  device.os = 'web';
  rerender(createList(['One']));
  expect(screen.getByRole('button')).toHaveTextContent('Refresh');
  // `getByText` throws if the text is missing, so the lookups do the real checking here.
  expect([screen.getByText('Head'), screen.getByText('One')]).toHaveLength(2);
  rerender(createList([]));
  expect([screen.getByRole('button'), screen.getByText('Nothing')]).toHaveLength(2);
});
