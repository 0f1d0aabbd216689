import { View } from 'react-native';
import { PressableView, type PressableViewProps } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon, type IconProps } from '@/components/media/icon';
import { t } from '@/core/locale';
import { color, getContrastColor } from '@/theme';
import styles from './styles';

type PressProps = Pick<PressableViewProps, 'onPress'>;
/** `theme` is "light-content" if the header overlays a dark image. */
type ThemeProps = { theme?: string };

interface IconButtonProps extends PressProps {
  name: IconProps['name'];
  label: string;
  disabled?: boolean;
  tint?: string;
}

function IconButton({ name, label, onPress, disabled, tint }: IconButtonProps) {
  return (
    <PressableView
      role="button"
      aria-label={label}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      activeOpacity={0.5}
      style={[styles().button, disabled && styles().disabled]}
    >
      <Icon name={name} style={tint ? { color: tint } : undefined} />
    </PressableView>
  );
}

const getHeaderIconColor = (theme?: string) => (theme === 'light-content' ? 'white' : styles().icon.color);
const getContrastingIconColor = (theme?: string) =>
  theme === 'light-content' ? 'white' : getContrastColor(color('app.header.background'));

export function HeaderAddButton({ onPress }: PressProps) {
  return <IconButton name="IconAdd" label={t('ui.accessibility.add')} onPress={onPress} />;
}

export function HeaderBackButton({ onPress, theme }: PressProps & ThemeProps) {
  return (
    <IconButton
      name="IconCaretLeft"
      label={t('ui.accessibility.back')}
      onPress={onPress}
      tint={getHeaderIconColor(theme)}
    />
  );
}

/** Renders only the icon, because the navigation bar wraps it in its own back button. */
export function HeaderBackImageButton({ theme }: ThemeProps) {
  return (
    <View style={[styles().button, styles().backImage]}>
      <Icon name="IconCaretLeft" style={{ color: getHeaderIconColor(theme) }} />
    </View>
  );
}

export function HeaderCloseButton({ onPress }: PressProps) {
  return (
    <PressableView
      role="button"
      aria-label={t('ui.alert.close')}
      onPress={onPress}
      style={[styles().button, styles().closeButton]}
    >
      <Icon name="IconCross" style={styles().icon} />
    </PressableView>
  );
}

export function HeaderSearchButton({ onPress, theme }: PressProps & ThemeProps) {
  return (
    <IconButton
      name="IconSearch"
      label={t('ui.accessibility.search')}
      onPress={onPress}
      tint={getContrastingIconColor(theme)}
    />
  );
}

export function HeaderTextButton({ onPress, title }: PressProps & { title?: string }) {
  return (
    <PressableView role="button" onPress={onPress} activeOpacity={0.5}>
      <View style={styles().textBox}>
        <Text limitsFontScale style={styles().text}>
          {title}
        </Text>
      </View>
    </PressableView>
  );
}

export function CartButton({ onPress, filled }: PressProps & { filled?: boolean }) {
  return (
    <IconButton
      name={`IconShoppingCart${filled ? 'Filled' : ''}`}
      label={t('ui.bottomTabBar.label.cart')}
      onPress={onPress}
    />
  );
}

export function ShareButton({ onPress, disabled, theme }: PressProps & ThemeProps & { disabled?: boolean }) {
  return (
    <IconButton
      name="IconShare"
      label={t('ui.accessibility.share')}
      onPress={onPress}
      disabled={disabled}
      tint={getContrastingIconColor(theme)}
    />
  );
}
