import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/layout/text';
import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { CustomLabel as Label } from '@/core/records';
import { colorAt } from '@/theme';
import styles from './styles';

export interface CustomLabelProps {
  activeCustomLabels?: readonly Label[] | null;
  /** Only labels for this position are shown. */
  frontendPosition?: string;
  /** 0 and less is sold out; without a number there is no limit. */
  stockLevel?: number | null;
  maxNoOfCustomLabel?: number;
  /** Whether the sold-out label takes the place of the others. */
  soldOutLabelOverrideAllExistingLabels?: boolean;
  /** Never shows the sold-out label. */
  onlyDisplayCustomLabel?: boolean;
  groupLabelContainerOverrideStyle?: StyleProp<ViewStyle>;
}

const colorOf = (part: 'background' | 'border' | 'text', style: string) =>
  colorAt(`customLabel.${style}.${part}`) ?? colorAt(`customLabel.default.${part}`);

interface PillProps {
  name?: string | null;
  /** The name of its colour group in the theme. */
  look: string;
  numberOfLines?: number;
}

function Pill({ name, look, numberOfLines }: PillProps) {
  const colors = { backgroundColor: colorOf('background', look), borderColor: colorOf('border', look) };
  return (
    <View style={[styles().pill, colors]}>
      <Text
        limitsFontScale
        numberOfLines={numberOfLines}
        style={[styles().text, { color: colorOf('text', look) }]}
      >
        {name}
      </Text>
    </View>
  );
}

/** A product's merchandising labels and its sold-out label. */
export function CustomLabel({
  activeCustomLabels,
  frontendPosition = '1',
  stockLevel,
  maxNoOfCustomLabel = 99,
  soldOutLabelOverrideAllExistingLabels = true,
  onlyDisplayCustomLabel = false,
  groupLabelContainerOverrideStyle,
}: CustomLabelProps) {
  const isSoldOut = !onlyDisplayCustomLabel && typeof stockLevel === 'number' && stockLevel <= 0;
  const labels =
    isSoldOut && soldOutLabelOverrideAllExistingLabels
      ? []
      : (activeCustomLabels ?? [])
          .filter((label) => label.frontendPosition === frontendPosition)
          .slice(0, maxNoOfCustomLabel);
  if (!labels.length && !isSoldOut) return null;

  const group = [styles().group, groupLabelContainerOverrideStyle];
  return (
    <View style={styles().box}>
      {labels.length > 0 && (
        <View style={group}>
          {labels.map(({ id, name, frontendStyle }) => (
            <Pill key={id} name={name} look={camelCase(frontendStyle ?? 'default')} numberOfLines={1} />
          ))}
        </View>
      )}
      {isSoldOut && (
        <View style={group}>
          <Pill name={t('ui.customLabel.soldOut')} look="soldOut" />
        </View>
      )}
    </View>
  );
}
