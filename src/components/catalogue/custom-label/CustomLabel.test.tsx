import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { CustomLabel as Label } from '@/core/records';
import { color } from '@/theme';
import { CustomLabel, type CustomLabelProps } from '.';

const createLabel = (
  id: number,
  frontendPosition: Label['frontendPosition'],
  frontendStyle?: string,
): Label => ({
  id,
  name: `Label ${id}`,
  frontendPosition,
  frontendStyle,
});
const activeCustomLabels = [
  createLabel(1, '1', 'a'),
  createLabel(2, '2'),
  createLabel(3, '1', 'unheard_of'),
  createLabel(4, '1'),
];

test.each<[string, CustomLabelProps, string[]]>([
  ['shows the labels for the first position by default', {}, ['Label 1', 'Label 3', 'Label 4']],
  ['limits the number of labels', { maxNoOfCustomLabel: 2, stockLevel: 3 }, ['Label 1', 'Label 3']],
  ['shows only the labels for the given position', { frontendPosition: '2', stockLevel: null }, ['Label 2']],
  ['shows only the sold-out label when the product is sold out', { stockLevel: 0 }, ['Sold Out']],
  [
    'appends the sold-out label if it must not replace the other labels',
    { stockLevel: 0, maxNoOfCustomLabel: 1, soldOutLabelOverrideAllExistingLabels: false },
    ['Label 1', 'Sold Out'],
  ],
  [
    'omits the sold-out label if only custom labels are allowed',
    { stockLevel: 0, onlyDisplayCustomLabel: true, frontendPosition: '2' },
    ['Label 2'],
  ],
  [
    'renders nothing if there are no labels',
    { activeCustomLabels: null, stockLevel: Number.POSITIVE_INFINITY },
    [],
  ],
])('%s', (_title, props, expected) => {
  render(<CustomLabel activeCustomLabels={activeCustomLabels} {...props} />);
  expect(screen.UNSAFE_queryAllByType(Text).map((text) => text.props.children)).toEqual(expected);
  if (!expected.length) expect(screen.toJSON()).toBeNull();
});

test('uses the default colours for a label whose style has no colours in the theme', () => {
  render(<CustomLabel activeCustomLabels={activeCustomLabels} />);
  expect(screen.getByText('Label 1')).toHaveStyle({ color: color('customLabel.a.text') });
  expect(screen.getByText('Label 3')).toHaveStyle({ color: color('customLabel.default.text') });
});
