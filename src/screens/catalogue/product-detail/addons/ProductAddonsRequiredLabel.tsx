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

export function ProductAddonsRequiredLabel({
  requiredLabel: { state, count },
  place = 'item',
}: ProductAddonsRequiredLabelProps) {
  const sheet = badgeStyles(state);
  return (
    <View style={sheet.badge}>
      <Text style={sheet.text}>
        {t(`screens.productDetail.addons.${place}.requiredLabel.${state}`, { count, defaultValue: '' })}
      </Text>
    </View>
  );
}
