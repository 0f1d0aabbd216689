import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { PressableView, type PressableViewProps } from '@/components/buttons/pressable-view';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import { getSingleLineTitle } from '@/helpers/names';
import styles from './styles';

export interface FavouriteButtonProps {
  favourited?: boolean;
  /** The product's name for screen readers. Set this on screens with several favourite buttons. */
  label?: string | null;
  onPress?: PressableViewProps['onPress'];
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  /**
   * Applied while the product is a favourite, not while the button is pressed. `activeIconStyle` works the
   * same way.
   */
  activeStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextStyle>;
  activeIconStyle?: StyleProp<TextStyle>;
}

export function FavouriteButton({
  favourited = false,
  label,
  onPress,
  disabled,
  style,
  activeStyle,
  iconStyle,
  activeIconStyle,
}: FavouriteButtonProps) {
  const sheet = styles({ favourited });
  const actionLabel = t(favourited ? 'ui.accessibility.removeFavourite' : 'ui.accessibility.addFavourite');
  return (
    <PressableView
      style={[sheet.button, style, favourited && activeStyle]}
      activeOpacity={0.5}
      disabled={disabled}
      onPress={onPress}
      role="button"
      aria-label={label ? `${actionLabel}, ${getSingleLineTitle(label)}` : actionLabel}
    >
      <Icon
        name={favourited ? 'IconLikeOn' : 'IconLikeOff'}
        style={[sheet.icon, iconStyle, favourited && activeIconStyle]}
      />
    </PressableView>
  );
}
