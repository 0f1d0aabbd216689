import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { device } from '@/platform/device';
import { deviceFake } from '@/platform/device/fake';
import { List } from './List';

afterEach(deviceFake.reset);

test('a browser gets a button in place of pulling, above the head and with nothing to show too', () => {
  const list = (data: string[]) => (
    <List
      data={data}
      renderItem={({ item }) => <Text>{item}</Text>}
      onRefresh={jest.fn()}
      refreshing={false}
      ListHeaderComponent={() => <Text>Head</Text>}
      ListEmptyComponent={<Text>Nothing</Text>}
    />
  );
  const { rerender } = render(list(['One']));
  expect(screen.queryByRole('button')).toBeNull();
  device.os = 'web';
  rerender(list(['One']));
  expect(screen.getByRole('button')).toHaveTextContent('Refresh');
  expect([screen.getByText('Head'), screen.getByText('One')]).toHaveLength(2);
  rerender(list([]));
  expect([screen.getByRole('button'), screen.getByText('Nothing')]).toHaveLength(2);
});
