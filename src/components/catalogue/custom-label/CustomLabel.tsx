import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/layout/text';
import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { CustomLabel as Label } from '@/core/records';
import { findColor } from '@/theme';
import styles from './styles';

export interface CustomLabelProps {
  activeCustomLabels?: readonly Label[] | null;
  /** Shows only the labels for this position. */
  frontendPosition?: string;
  /** The product counts as sold out at 0 or below. If this is not a number, the stock is unlimited. */
  stockLevel?: number | null;
  maxNoOfCustomLabel?: number;
  /** Whether the sold-out label replaces all other labels. */
  soldOutLabelOverrideAllExistingLabels?: boolean;
  /** Hides the sold-out label. */
  onlyDisplayCustomLabel?: boolean;
  groupLabelContainerOverrideStyle?: StyleProp<ViewStyle>;
}

const getLabelColor = (part: 'background' | 'border' | 'text', colorGroup: string) =>
  findColor(`customLabel.${colorGroup}.${part}`) ?? findColor(`customLabel.default.${part}`);

interface PillProps {
  name?: string | null;
  /** The name of the label's colours in the theme. */
  colorGroup: string;
  numberOfLines?: number;
}

function Pill({ name, colorGroup, numberOfLines }: PillProps) {
  const colors = {
    backgroundColor: getLabelColor('background', colorGroup),
    borderColor: getLabelColor('border', colorGroup),
  };
  return (
    <View style={[styles().pill, colors]}>
      <Text
        limitsFontScale
        numberOfLines={numberOfLines}
        style={[styles().text, { color: getLabelColor('text', colorGroup) }]}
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

  const groupStyle = [styles().group, groupLabelContainerOverrideStyle];
  return (
    <View style={styles().container}>
      {labels.length > 0 && (
        <View style={groupStyle}>
          {labels.map(({ id, name, frontendStyle }) => (
            <Pill key={id} name={name} colorGroup={camelCase(frontendStyle ?? 'default')} numberOfLines={1} />
          ))}
        </View>
      )}
      {isSoldOut && (
        <View style={groupStyle}>
          <Pill name={t('ui.customLabel.soldOut')} colorGroup="soldOut" />
        </View>
      )}
    </View>
  );
}
