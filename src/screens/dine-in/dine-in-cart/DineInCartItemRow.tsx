/*
 * Draws one dish of the basket, with its add-ons, quantity, remark and errors. A dish can be
 * removed by swiping or with the button, and both go through `removeItem`, which fades the row and
 * calls the parent. The parent owns the items, so the row disappears when the parent stops
 * rendering it. The `done` callback brings a row back to normal if it is still there.
 */
import { useState } from 'react';
import { Animated, View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { useFadeOut } from '@/components/hooks/use-fade-out';
import { Text } from '@/components/layout/text';
import { SwipeableRow } from '@/components/lists/swipeable-row';
import { Icon } from '@/components/media/icon';
import { pascalCase } from '@/core/key-case';
import { t } from '@/core/locale';
import { getSingleLineTitle } from '@/helpers/names';
import styles from './styles';

interface DineInCartItemRowProps {
  title?: string | null;
  addons?: string;
  /**
   * A missing quantity is shown as 1, but 0 is shown as 0.
   */
  quantity?: number;
  inlineError?: string | null;
  /** The names of the failed SKU checks. */
  errors?: string | readonly string[];
  customerRemark?: string | null;
  /** Whether the customer is a tester. Testers also see the names of the failed checks. */
  isTester?: boolean;
  removable?: boolean;
  /**
   * Whether pressing the row calls `onPress`. Locking the row or removing the item turns this off
   * as well.
   */
  editable?: boolean;
  /** Whether to disable the controls for editing and removing the item. They stay visible. */
  isLocked?: boolean;
  onPress?: () => void;
  /**
   * Must call `done` if the row remains on screen. Until then it keeps its removing style and
   * cannot be pressed.
   */
  onRemove?: (done: () => void) => void;
}

/**
 * `errors` defaults to an empty list, and a single name is accepted too, because the rendering
 * flattens it into a list.
 */
export function DineInCartItemRow({ errors = [], removable, isLocked, ...props }: DineInCartItemRowProps) {
  const [isRemoving, setRemoving] = useState(false);
  const opacity = useFadeOut(isRemoving);
  const title = getSingleLineTitle(props.title);
  const removeLabel = t('screens.cart.item.delete');

  // The flag is set before the parent is called, so that a parent which calls `done` at once still
  // leaves the row in its normal state.
  function removeItem() {
    setRemoving(true);
    props.onRemove?.(() => setRemoving(false));
  }

  // Locking empties the swipe actions as well as disabling the button, since either one would
  // start a removal. Each failed check looks for its own text first and then uses the general one:
  // `out_of_stock` tries `invalidOutOfStock`, then `checkoutNotAllowed`. The check's name is also
  // the React key, so the names in `errors` must be unique.
  return (
    <SwipeableRow rightActions={removable && !isLocked ? [{ text: removeLabel, onPress: removeItem }] : []}>
      <Animated.View style={[styles().row, isRemoving && styles().removingRow, { opacity }]}>
        <PressableView
          role="link"
          disabled={!props.editable || isLocked || isRemoving}
          activeOpacity={0.5}
          style={styles().content}
          onPress={props.onPress}
        >
          <View style={styles().titleColumn}>
            <Text style={styles().title}>{title}</Text>
            {props.addons ? <Text style={styles().detail}>{props.addons}</Text> : null}
          </View>
          <Text style={styles().quantity}>{props.quantity ?? 1}</Text>
          {props.customerRemark ? <Text style={styles().detail}>{props.customerRemark}</Text> : null}
        </PressableView>
        {props.inlineError ? (
          <Text role="alert" style={styles().error}>
            {props.inlineError}
          </Text>
        ) : null}
        {[errors].flat().map((name) => (
          <Text key={name} role="alert" style={styles().error}>
            {t([
              `screens.cart.inlineErrors.invalid${pascalCase(name)}`,
              'screens.cart.inlineErrors.checkoutNotAllowed',
            ])}
            {props.isTester && <Text style={styles().errorName}> [{name}]</Text>}
          </Text>
        ))}
        {removable && (
          <PressableView
            aria-label={`${removeLabel} ${title}`}
            activeOpacity={0.5}
            hitSlop={10}
            disabled={isLocked}
            style={[styles().removeButton, isLocked && styles().lockedButton]}
            onPress={removeItem}
          >
            <Icon name="IconCross" width={12} height={12} style={styles().removeButtonText} />
            <Text style={styles().removeButtonText}>{removeLabel}</Text>
          </PressableView>
        )}
      </Animated.View>
    </SwipeableRow>
  );
}
