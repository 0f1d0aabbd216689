import { render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { color, ThemeConst } from '@/theme';
import { Text } from './Text';

let mockIsFocused = true;
jest.mock('@/components/overlays/modal-layer/use-is-screen-focused', () => ({
  useIsScreenFocused: () => mockIsFocused,
}));

const announceMock = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
beforeEach(() => announceMock.mockClear());

test("applies the theme's font and colour, but lets nested text inherit its parent's style", () => {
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

test("limits the font scale, but lets nested text inherit its parent's limit", () => {
  render(
    <>
      <Text>plain</Text>
      <Text limitsFontScale>
        outer <Text>inner</Text>
      </Text>
    </>,
  );
  const getFontScaleLimit = (text: string) => screen.getByText(text).props.maxFontSizeMultiplier;
  expect(['plain', 'outer inner', 'inner'].map(getFontScaleLimit)).toEqual([2, 1.3, undefined]);
});

test('announces an alert when it appears or changes, but not on every render', () => {
  const createAlert = (stockLevel: number) => (
    <>
      <Text>Lamp</Text>
      <Text role="alert">
        Only <Text>{stockLevel}</Text> left
      </Text>
    </>
  );
  const { rerender } = render(createAlert(2));
  rerender(createAlert(2));
  rerender(createAlert(1));
  expect(announceMock.mock.calls.map(([text]) => text)).toEqual(['Only 2 left', 'Only 1 left']);
});

test('announces a status only when it changes', () => {
  const { rerender } = render(<Text role="status">Processing</Text>);
  rerender(<Text role="status">Used</Text>);
  rerender(<Text role="status">Used</Text>);
  expect(announceMock.mock.calls.map(([text]) => text)).toEqual(['Used']);
});

test('delays announcements while another screen covers the text', () => {
  const createStatus = (text: string) => <Text role="status">{text}</Text>;
  const { rerender } = render(createStatus('26 items'));
  mockIsFocused = false;
  rerender(createStatus('15 items'));
  rerender(createStatus('5 items'));
  expect(announceMock).not.toHaveBeenCalled();
  mockIsFocused = true;
  rerender(createStatus('5 items'));
  rerender(createStatus('5 items'));
  expect(announceMock.mock.calls.map(([text]) => text)).toEqual(['5 items']);
});
