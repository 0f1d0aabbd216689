import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import { badgeStyles } from './styles';
import type { RequiredLabel } from './types';

interface ProductAddonsRequiredLabelProps {
  requiredLabel: RequiredLabel;
  /** A row names its minimum quantity, a header how many choices it needs. */
  place?: 'item' | 'header';
}

export const requiredText = ({ state, count }: RequiredLabel, place: 'item' | 'header') =>
  t(`screens.productDetail.addons.${place}.requiredLabel.${state}`, { count, defaultValue: '' });

export function ProductAddonsRequiredLabel({
  requiredLabel,
  place = 'item',
}: ProductAddonsRequiredLabelProps) {
  const sheet = badgeStyles(requiredLabel.state);
  return (
    <View style={sheet.badge}>
      <Text style={sheet.text}>{requiredText(requiredLabel, place)}</Text>
    </View>
  );
}
