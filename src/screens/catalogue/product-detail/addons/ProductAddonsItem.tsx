import { memo, useState } from 'react';
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { PriceTagList } from '@/components/catalogue/price-tag';
import { CheckboxMark } from '@/components/forms/checkbox/Checkbox';
import { QuantityInput } from '@/components/forms/quantity-input';
import { RadioButton } from '@/components/forms/radio-button';
import { Text } from '@/components/layout/text';
import { ImageRatio } from '@/components/media/image-views';
import { ProductAddonsRemark } from './ProductAddonsRemark';
import { ProductAddonsRequiredLabel } from './ProductAddonsRequiredLabel';
import styles from './styles';
import type { AddonOption, RowChange, SelectionType } from './types';

interface ProductAddonsItemProps {
  item: AddonOption;
  type: SelectionType;
  readOnly: boolean;
  displayErrors: boolean;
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

function Row({ item, type, readOnly, displayErrors, onChange }: ProductAddonsItemProps) {
  const { quantity, max, disabled, remarkLimits } = item;
  const selected = quantity > 0;
  // Keep the remark of a deselected option, to restore it if the option is selected again.
  const [lastRemark, setLastRemark] = useState('');
  const remark = selected ? (item.customerRemark ?? '') : lastRemark;
  if (remark !== lastRemark) setLastRemark(remark);
  const handleChange = (value: boolean | number, customerRemark = remark) =>
    onChange({ value, customerRemark });
  const isReadOnly = disabled || readOnly;

  return (
    <View style={[styles().item, disabled && styles().disabled]}>
      {type === 'quantity' ? (
        <View style={styles().stepperRow} aria-disabled={disabled || undefined}>
          {/* Hide this tap target from screen readers and the keyboard. They use the stepper instead. */}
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
          aria-checked={selected}
          disabled={isReadOnly}
          onPress={() => handleChange(type === 'single' || !selected)}
          activeOpacity={0.6}
          hitSlop={0}
          style={styles().row}
        >
          <ItemDescription item={item} />
          {type === 'single' ? <RadioButton selected={selected} /> : <CheckboxMark ticked={selected} />}
        </PressableView>
      )}
      {remarkLimits && selected && (
        <ProductAddonsRemark
          text={remark}
          limits={remarkLimits}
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
