import { BlurView } from 'expo-blur';
import type { ComponentType, ReactNode } from 'react';
import { type StyleProp, type TextStyle, View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { MovingView } from '@/components/layout/moving-view';
import { Text } from '@/components/layout/text';
import { Icon, type IconProps } from '@/components/media/icon';
import { PortalView } from '@/components/overlays/portal-view';
import { t } from '@/core/locale';
import { useWindow } from '@/platform/window';
import styles, { STEP } from './styles';

export interface FloatingAction {
  key: string;
  label?: string;
  icon?: IconProps['name'];
  /** Rendered in place of the icon. */
  IconComponent?: ComponentType<{ style?: StyleProp<TextStyle> }>;
  /** Rendered in place of either. */
  image?: ReactNode;
  onPress?: () => void;
}

export interface FloatingActionMenuViewProps {
  items: readonly FloatingAction[];
  isOpen: boolean;
  /** Open or still closing. */
  isVisible: boolean;
  onToggle?: () => void;
  onClosed: () => void;
}

const TIME = 300;

export function FloatingActionMenuView(props: FloatingActionMenuViewProps) {
  return (
    <PortalView active={props.isVisible}>
      <Menu {...props} />
    </PortalView>
  );
}

/** Reads the safe-area inset inside the portal, because inside a tab screen the bottom inset is 0. */
function Menu({ items, isOpen, isVisible, onToggle, onClosed }: FloatingActionMenuViewProps) {
  const { bottom } = useWindow().insets;
  const sheet = styles({ bottom });
  return (
    <>
      {isVisible && (
        <MovingView
          from={{ opacity: 0 }}
          at={{ opacity: isOpen ? 1 : 0 }}
          duration={80}
          style={sheet.overlay}
        >
          <BlurView tint="dark" intensity={100} style={sheet.overlay} />
        </MovingView>
      )}
      <View pointerEvents="box-none" style={sheet.column}>
        {isVisible &&
          items.map(({ key, ...action }, place) => {
            // Each action starts at the position of the main button.
            const away = { opacity: 0, y: STEP * (items.length - place) };
            return (
              <MovingView key={key} from={away} at={isOpen ? {} : away} duration={TIME}>
                <Action {...action} />
              </MovingView>
            );
          })}
        <PressableView
          role="button"
          aria-label={t('ui.accessibility.options')}
          aria-expanded={isOpen}
          onPress={onToggle}
          activeOpacity={0.9}
          style={[sheet.circle, sheet.main]}
        >
          <MovingView
            from={isOpen ? { rotation: 0 } : undefined}
            at={{ rotation: isOpen ? 45 : 0 }}
            duration={TIME}
            onEnd={() => {
              if (!isOpen) onClosed();
            }}
          >
            <Icon name="IconFab" style={sheet.mainIcon} />
          </MovingView>
        </PressableView>
      </View>
    </>
  );
}

function Action({ label, icon, IconComponent, image, onPress }: Omit<FloatingAction, 'key'>) {
  return (
    <PressableView
      role="button"
      aria-label={label}
      onPress={onPress}
      activeOpacity={0.9}
      style={styles().item}
    >
      <Text style={styles().label}>{label}</Text>
      <View style={styles().circle}>
        {image ??
          (IconComponent ? (
            <IconComponent style={styles().icon} />
          ) : (
            <Icon name={icon} style={styles().icon} />
          ))}
      </View>
    </PressableView>
  );
}
