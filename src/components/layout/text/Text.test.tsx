import { render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { color, ThemeConst } from '@/theme';
import { Text } from './Text';

const speak = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
beforeEach(() => speak.mockClear());

test('a text has the font and colour of the theme, and a nested one inherits from its parent', () => {
  render(
    <>
      <Text>plain</Text>
      <Text style={{ color: 'red' }}>
        outer <Text style={{ fontWeight: 'bold' }}>inner</Text>
      </Text>
    </>,
  );
  expect(screen.getByText('plain')).toHaveStyle({
    fontFamily: ThemeConst.fontFamilyNormal,
    color: color('text'),
  });
  expect(screen.getByText('outer inner')).toHaveStyle({ color: 'red' });
  expect(screen.getByText('inner').props.style).toEqual({ fontWeight: 'bold' });
});

test('an alert is spoken when it appears and when it changes, not at each render', () => {
  const error = (left: number) => (
    <>
      <Text>Lamp</Text>
      <Text role="alert">
        Only <Text>{left}</Text> left
      </Text>
    </>
  );
  const { rerender } = render(error(2));
  rerender(error(2));
  rerender(error(1));
  expect(speak.mock.calls.map(([text]) => text)).toEqual(['Only 2 left', 'Only 1 left']);
});

test('a status is spoken only when it changes', () => {
  const { rerender } = render(<Text role="status">Processing</Text>);
  rerender(<Text role="status">Used</Text>);
  rerender(<Text role="status">Used</Text>);
  expect(speak.mock.calls.map(([text]) => text)).toEqual(['Used']);
});
