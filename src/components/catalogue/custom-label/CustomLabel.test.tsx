import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { CustomLabel as Label } from '@/core/records';
import { color } from '@/theme';
import { CustomLabel, type CustomLabelProps } from '.';

const label = (id: number, frontendPosition: Label['frontendPosition'], frontendStyle?: string): Label => ({
  id,
  name: `Label ${id}`,
  frontendPosition,
  frontendStyle,
});
const activeCustomLabels = [label(1, '1', 'a'), label(2, '2'), label(3, '1', 'unheard_of'), label(4, '1')];

test.each<[CustomLabelProps, string[]]>([
  [{}, ['Label 1', 'Label 3', 'Label 4']],
  [{ maxNoOfCustomLabel: 2, stockLevel: 3 }, ['Label 1', 'Label 3']],
  [{ frontendPosition: '2', stockLevel: null }, ['Label 2']],
  [{ stockLevel: 0 }, ['Sold Out']],
  [
    { stockLevel: 0, maxNoOfCustomLabel: 1, soldOutLabelOverrideAllExistingLabels: false },
    ['Label 1', 'Sold Out'],
  ],
  [{ stockLevel: 0, onlyDisplayCustomLabel: true, frontendPosition: '2' }, ['Label 2']],
  [{ activeCustomLabels: null, stockLevel: Number.POSITIVE_INFINITY }, []],
])('%p shows %p', (props, expected) => {
  render(<CustomLabel activeCustomLabels={activeCustomLabels} {...props} />);
  expect(screen.UNSAFE_queryAllByType(Text).map((text) => text.props.children)).toEqual(expected);
  if (!expected.length) expect(screen.toJSON()).toBeNull();
});

test('a label without colours of its own has the default ones', () => {
  render(<CustomLabel activeCustomLabels={activeCustomLabels} />);
  expect(screen.getByText('Label 1')).toHaveStyle({ color: color('customLabel.a.text') });
  expect(screen.getByText('Label 3')).toHaveStyle({ color: color('customLabel.default.text') });
});
