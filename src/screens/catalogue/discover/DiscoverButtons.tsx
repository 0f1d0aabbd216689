/*
 * Builds the four buttons of the swipe deck from one shared component. Each exported button fixes
 * the name, icon and style, while the deck supplies the press handler, the disabled flag and, if
 * needed, a fill.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Icon, type IconProps } from '@/components/media/icon';
import { t } from '@/core/locale';
import styles from './styles';

interface DeckButtonProps {
  onPress: () => void;
  disabled: boolean;
  /** The background that fades in while the customer drags the card towards this button. */
  fill?: ReactNode;
}

/**
 * `name` completes the translation key of the accessible label, so a new name also needs a text
 * under `screens.discover.button`.
 */
interface DeckButtonVariant {
  name: 'undo' | 'dislike' | 'like' | 'buy';
  icon: IconProps['name'];
  style: StyleProp<ViewStyle>;
}

/**
 * The fill is rendered before the icon, so the icon is drawn over it. The disabled style comes
 * last in the array and overrides equal properties of the variant's style.
 */
const DeckButton = ({ name, icon, style, onPress, disabled, fill }: DeckButtonProps & DeckButtonVariant) => (
  <PressableView
    role="button"
    aria-label={t(`screens.discover.button.${name}`)}
    disabled={disabled}
    onPress={onPress}
    activeOpacity={0.7}
    style={[styles().button, style, disabled && styles().disabled]}
  >
    {fill}
    <Icon name={icon} width={24} height={24} style={styles().buttonIcon} />
  </PressableView>
);

export const UndoButton = (props: DeckButtonProps) => (
  <DeckButton {...props} name="undo" icon="IconSwipeUndo" style={styles().undoButton} />
);

export const DislikeButton = (props: DeckButtonProps) => (
  <DeckButton {...props} name="dislike" icon="IconSwipeDislike" style={styles().roundButton} />
);

export const LikeButton = (props: DeckButtonProps) => (
  <DeckButton {...props} name="like" icon="IconSwipeLike" style={styles().roundButton} />
);

export const BuyButton = (props: DeckButtonProps) => (
  <DeckButton {...props} name="buy" icon="IconSwipeBuy" style={styles().buyButton} />
);
