import { View } from 'react-native';
import { PressableView, type PressableViewProps } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon, type IconProps } from '@/components/media/icon';
import { t } from '@/core/locale';
import { color, getContrastColor } from '@/theme';
import styles from './styles';

type Press = Pick<PressableViewProps, 'onPress'>;
/** "light-content" is a header on a dark picture. */
type Themed = { theme?: string };

interface IconButtonProps extends Press {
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

const headerTint = (theme?: string) => (theme === 'light-content' ? 'white' : styles().icon.color);
const darkTint = (theme?: string) =>
  theme === 'light-content' ? 'white' : getContrastColor(color('app.header.background'));

export function HeaderAddButton({ onPress }: Press) {
  return <IconButton name="IconAdd" label={t('ui.accessibility.add')} onPress={onPress} />;
}

export function HeaderBackButton({ onPress, theme }: Press & Themed) {
  return (
    <IconButton
      name="IconCaretLeft"
      label={t('ui.accessibility.back')}
      onPress={onPress}
      tint={headerTint(theme)}
    />
  );
}

/** Only the icon: the navigation bar wraps it in its own back button. */
export function HeaderBackImageButton({ theme }: Themed) {
  return (
    <View style={[styles().button, styles().backImage]}>
      <Icon name="IconCaretLeft" style={{ color: headerTint(theme) }} />
    </View>
  );
}

export function HeaderCloseButton({ onPress }: Press) {
  return (
    <PressableView
      role="button"
      aria-label={t('ui.alert.close')}
      onPress={onPress}
      style={[styles().button, styles().close]}
    >
      <Icon name="IconCross" style={styles().icon} />
    </PressableView>
  );
}

export function HeaderSearchButton({ onPress, theme }: Press & Themed) {
  return (
    <IconButton
      name="IconSearch"
      label={t('ui.accessibility.search')}
      onPress={onPress}
      tint={darkTint(theme)}
    />
  );
}

export function HeaderTextButton({ onPress, title }: Press & { title?: string }) {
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

export function CartButton({ onPress, filled }: Press & { filled?: boolean }) {
  return (
    <IconButton
      name={`IconShoppingCart${filled ? 'Filled' : ''}`}
      label={t('ui.bottomTabBar.label.cart')}
      onPress={onPress}
    />
  );
}

export function ShareButton({ onPress, disabled, theme }: Press & Themed & { disabled?: boolean }) {
  return (
    <IconButton
      name="IconShare"
      label={t('ui.accessibility.share')}
      onPress={onPress}
      disabled={disabled}
      tint={darkTint(theme)}
    />
  );
}
