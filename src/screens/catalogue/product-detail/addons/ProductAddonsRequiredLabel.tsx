import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import { badgeStyles } from './styles';
import type { RequiredLabel } from './types';

interface ProductAddonsRequiredLabelProps {
  requiredLabel: RequiredLabel;
  /**
   * Where the label appears. An item's label shows its minimum quantity. A section header's label shows how
   * many options to select.
   */
  position?: 'item' | 'header';
}

export const getRequiredLabelText = ({ state, count }: RequiredLabel, position: 'item' | 'header') =>
  t(`screens.productDetail.addons.${position}.requiredLabel.${state}`, { count, defaultValue: '' });

export function ProductAddonsRequiredLabel({
  requiredLabel,
  position = 'item',
}: ProductAddonsRequiredLabelProps) {
  const sheet = badgeStyles(requiredLabel.state);
  return (
    <View style={sheet.badge}>
      <Text style={sheet.text}>{getRequiredLabelText(requiredLabel, position)}</Text>
    </View>
  );
}
