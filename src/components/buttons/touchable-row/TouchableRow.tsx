import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { PressableView, type PressableViewProps } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Thumbnail, type ThumbnailProps } from '@/components/media/thumbnail';
import styles from './styles';

export interface TouchableRowProps
  extends Pick<PressableViewProps, 'role' | 'aria-checked' | 'aria-selected'> {
  title?: string;
  subtitle?: string | null;
  onPress?: PressableViewProps['onPress'];
  disabled?: boolean;
  image?: ThumbnailProps['image'];
  hexValue?: string;
  RowAccessoryComponent?: ReactNode;
  containerStyles?: StyleProp<ViewStyle>;
  /**
   * The row's position in its group, starting at 1. In a virtualised list, set this and `aria-setsize`,
   * because browsers only count the rendered rows.
   */
  'aria-posinset'?: number;
  /** The number of rows in the group. */
  'aria-setsize'?: number;
}

/** A list row. If customers can select only one row of the list, set `role="radio"` and `aria-checked`. */
export function TouchableRow({ onPress, disabled = false, containerStyles, ...rowProps }: TouchableRowProps) {
  const {
    role,
    'aria-checked': checked,
    'aria-selected': selected,
    'aria-posinset': position,
    'aria-setsize': groupSize,
    ...contentProps
  } = rowProps;
  return (
    <PressableView
      role={role ?? (onPress ? 'button' : undefined)}
      aria-checked={checked}
      aria-selected={selected}
      aria-posinset={position}
      aria-setsize={groupSize}
      disabled={disabled || !onPress}
      onPress={onPress}
      activeStyle={styles().pressed}
      style={containerStyles}
    >
      <Row {...contentProps} disabled={disabled} />
    </PressableView>
  );
}

type RowProps = Omit<TouchableRowProps, 'onPress' | 'containerStyles'> & { pressActive?: boolean };

function Row({
  title,
  subtitle,
  image,
  hexValue = '#000000',
  RowAccessoryComponent,
  disabled,
  pressActive,
}: RowProps) {
  return (
    <View style={[styles().row, pressActive && styles().rowPressed]}>
      <View style={styles().content}>
        {image && <Thumbnail image={image} hexValue={hexValue} />}
        <View style={styles().textColumn}>
          <Text style={[styles().title, disabled && styles().disabled]}>{title}</Text>
          {Boolean(subtitle) && <Text style={styles().subtitle}>{subtitle}</Text>}
        </View>
      </View>
      <View style={styles().accessory}>{RowAccessoryComponent}</View>
    </View>
  );
}
