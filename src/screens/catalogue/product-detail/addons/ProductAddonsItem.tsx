/*
 * Renders one add-on option as a radio button, a checkbox or a quantity stepper, with a note field
 * below it if the option is selected and allows notes. The selection isn't stored here: presses
 * and edits go out through onChange, and the quantity shown is read from the item. The only local
 * state is the last note. The exported component wraps the row in memo, which compares the props
 * as JSON text.
 */
import { memo, useState } from 'react';
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { PriceTagList } from '@/components/catalogue/price-tag';
import { CheckboxMark } from '@/components/forms/checkbox/Checkbox';
import { QuantityInput } from '@/components/forms/quantity-input';
import { RadioButton } from '@/components/forms/radio-button';
import { Text } from '@/components/layout/text';
import { ImageRatio } from '@/components/media/image-views';
import { ProductAddonsNoteField } from './ProductAddonsNoteField';
import { ProductAddonsRequiredLabel } from './ProductAddonsRequiredLabel';
import styles from './styles';
import type { AddonOption, RowChange, SelectionType } from './types';

interface ProductAddonsItemProps {
  item: AddonOption;
  type: SelectionType;
  readOnly: boolean;
  /**
   * Makes the note field show its error even if the customer hasn't edited the note yet.
   */
  displayErrors: boolean;
  /**
   * The value is the new quantity for a stepper and a boolean for a radio button or checkbox. The
   * note is sent along with every change.
   */
  onChange: (change: Pick<RowChange, 'value' | 'customerRemark'>) => void;
}

function ItemDescription({ item: { thumbnailUrl, title, requiredLabel, price } }: { item: AddonOption }) {
  return (
    <>
      {thumbnailUrl ? (
        <ImageRatio
          source={{ uri: thumbnailUrl }}
          resizeMode="cover"
          accessibilityLabel=""
          containerStyle={styles().thumbnail}
        />
      ) : null}
      <View style={styles().textColumn}>
        <View style={styles().titleRow}>
          {title ? <Text style={styles().title}>{title}</Text> : null}
          {requiredLabel && <ProductAddonsRequiredLabel requiredLabel={requiredLabel} />}
        </View>
        {price && <PriceTagList items={price} />}
      </View>
    </>
  );
}

/**
 * A radio button sends true even if it is already selected, so a second press doesn't deselect it,
 * whereas a checkbox sends the opposite of its state. In the stepper layout, pressing the
 * description adds 1. That press bypasses the quantity input, so it needs its own check against
 * max: at 3 of 3 it is disabled.
 */
function Row({ item, type, readOnly, displayErrors, onChange }: ProductAddonsItemProps) {
  const { quantity, max, disabled, noteLimits } = item;
  const isSelected = quantity > 0;
  // Keep the customer's note when an option is deselected, so that selecting the option again restores it.
  const [lastNote, setLastNote] = useState('');
  // If the note is "no ice" and the option is deselected, the quantity becomes 0 and the text now
  // comes from lastNote. Selecting the option again sends "no ice" with the change.
  const note = isSelected ? (item.customerRemark ?? '') : lastNote;
  // React allows setting state during rendering and renders the row again at once. The condition
  // is essential: in the next pass both values are equal, which ends the loop.
  if (note !== lastNote) setLastNote(note);
  // Callers that pass only a value keep the current note. The note field passes its new text as
  // the second argument.
  const handleChange = (value: boolean | number, customerRemark = note) =>
    onChange({ value, customerRemark });
  // Both flags block the controls, but only disabled also changes the style of the row.
  const isReadOnly = disabled || readOnly;

  return (
    <View style={[styles().item, disabled && styles().disabled]}>
      {type === 'quantity' ? (
        <View style={styles().stepperRow} aria-disabled={disabled || undefined}>
          {/* Hide this button from screen readers and the keyboard, which can use the quantity input. */}
          <PressableView
            role="none"
            accessible={false}
            tabIndex={-1}
            disabled={isReadOnly || quantity >= max}
            onPress={() => handleChange(quantity + 1)}
            hitSlop={0}
            style={[styles().row, styles().rowWithStepper]}
          >
            <ItemDescription item={item} />
          </PressableView>
          <QuantityInput
            inline
            label={item.name}
            value={quantity}
            max={max}
            readOnly={isReadOnly}
            onChange={(value) => handleChange(value)}
          />
        </View>
      ) : (
        <PressableView
          role={type === 'single' ? 'radio' : 'checkbox'}
          aria-checked={isSelected}
          disabled={isReadOnly}
          onPress={() => handleChange(type === 'single' || !isSelected)}
          activeOpacity={0.6}
          hitSlop={0}
          style={styles().row}
        >
          <ItemDescription item={item} />
          {type === 'single' ? <RadioButton selected={isSelected} /> : <CheckboxMark ticked={isSelected} />}
        </PressableView>
      )}
      {noteLimits && isSelected && (
        <ProductAddonsNoteField
          text={note}
          limits={noteLimits}
          displayErrors={displayErrors}
          onChange={(text) => handleChange(type === 'quantity' ? quantity : true, text)}
        />
      )}
    </View>
  );
}

/**
 * Skips re-rendering if only `onChange` has changed, because JSON.stringify omits functions. A stale
 * `onChange` still works, because the IDs of the option and its section never change.
 */
export const ProductAddonsItem = memo(
  Row,
  (previousProps, nextProps) => JSON.stringify(previousProps) === JSON.stringify(nextProps),
);
