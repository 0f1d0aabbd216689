/*
 * Draws the floating menu in a portal: a blurred overlay, a column of actions and the main button
 * below them. `isOpen` sets the poses the parts move to, while `isVisible` keeps the overlay and
 * actions mounted until they have moved back. The view holds no state of its own: a press goes out
 * through `onToggle`, and the end of the closing rotation goes out through `onClosed`, after which
 * the parent should clear `isVisible`.
 */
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
import styles, { BUTTON_DISTANCE } from './styles';

export interface FloatingAction {
  /**
   * Serves as the React key, so it must be unique within `items`. It is not passed on to
   * `ActionButton`.
   */
  key: string;
  label?: string;
  icon?: IconProps['name'];
  /** Rendered instead of `icon`. */
  IconComponent?: ComponentType<{ style?: StyleProp<TextStyle> }>;
  /** Rendered instead of `icon` and `IconComponent`. */
  image?: ReactNode;
  /**
   * Pressing an action does not close the menu; a parent that wants this has to set `open` to
   * false itself.
   */
  onPress?: () => void;
}

export interface FloatingActionMenuViewProps {
  items: readonly FloatingAction[];
  isOpen: boolean;
  /** Whether the menu is open or still closing. */
  isVisible: boolean;
  /**
   * Called for both opening and closing, so the parent must pass the callback that fits the
   * current state.
   */
  onToggle?: () => void;
  onClosed: () => void;
}

/**
 * Shared by the actions and the main button's rotation, because the end of that rotation unmounts
 * the actions. A shorter rotation would cut off their slide.
 */
const ANIMATION_DURATION = 300;

/**
 * `Menu` is rendered even when the portal is inactive, since the main button has to stay on screen
 * while the menu is closed.
 */
export function FloatingActionMenuView(props: FloatingActionMenuViewProps) {
  return (
    <PortalView active={props.isVisible}>
      <Menu {...props} />
    </PortalView>
  );
}

/** Must be rendered inside the portal to get the bottom safe-area inset, which is 0 inside tab screens. */
function Menu({ items, isOpen, isVisible, onToggle, onClosed }: FloatingActionMenuViewProps) {
  const { bottom } = useWindow().insets;
  // The inset affects nothing but the column's position, so `ActionButton` can use the same styles
  // without passing it.
  const sheet = styles({ bottom });
  return (
    <>
      {isVisible && (
        <MovingView
          initialPose={{ opacity: 0 }}
          pose={{ opacity: isOpen ? 1 : 0 }}
          duration={80}
          style={sheet.overlay}
        >
          <BlurView tint="dark" intensity={100} style={sheet.overlay} />
        </MovingView>
      )}
      <View pointerEvents="box-none" style={sheet.column}>
        {isVisible &&
          items.map(({ key, ...action }, index) => {
            // Slide each action out from the main button's position.
            const closedPosition = { opacity: 0, y: BUTTON_DISTANCE * (items.length - index) };
            // With two items, the first starts 144 points below its place and the second 72, so
            // both start at the main button. The empty pose lets an action rest at its own place
            // in the column.
            return (
              <MovingView
                key={key}
                initialPose={closedPosition}
                pose={isOpen ? {} : closedPosition}
                duration={ANIMATION_DURATION}
              >
                <ActionButton {...action} />
              </MovingView>
            );
          })}
        <PressableView
          role="button"
          aria-label={t('ui.accessibility.options')}
          aria-expanded={isOpen}
          onPress={onToggle}
          activeOpacity={0.9}
          style={[sheet.circle, sheet.mainButton]}
        >
          <MovingView
            initialPose={isOpen ? { rotation: 0 } : undefined}
            pose={{ rotation: isOpen ? 45 : 0 }}
            duration={ANIMATION_DURATION}
            onEnd={() => {
              // The rotation to 45 degrees on opening can end here too, and it must not report the
              // menu as closed.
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

/**
 * `image` comes first, then `IconComponent`, then `icon`. Because of `??`, a `null` image falls
 * through to the other two.
 */
function ActionButton({ label, icon, IconComponent, image, onPress }: Omit<FloatingAction, 'key'>) {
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
