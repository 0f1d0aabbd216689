import { render, screen } from '@testing-library/react-native';
import { color, ThemeConst } from '@/theme';
import { Text } from './Text';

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
