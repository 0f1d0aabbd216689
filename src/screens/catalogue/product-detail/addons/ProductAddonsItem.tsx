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

function Description({ item: { thumbnailUrl, title, requiredLabel, price } }: { item: AddonOption }) {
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
      <View style={styles().texts}>
        <View style={styles().titleLine}>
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
  // The value list forgets the remark of a row that is unticked; it comes back with the row.
  const [draft, setDraft] = useState('');
  const remark = selected ? (item.customerRemark ?? '') : draft;
  if (remark !== draft) setDraft(remark);
  const send = (value: boolean | number, customerRemark = remark) => onChange({ value, customerRemark });
  const isFixed = disabled || readOnly;

  return (
    <View style={[styles().item, disabled && styles().disabled]}>
      {type === 'quantity' ? (
        <View style={styles().stepperRow} aria-disabled={disabled || undefined}>
          {/* A shortcut for fingers: screen readers and the keyboard have the stepper. */}
          <PressableView
            role="none"
            accessible={false}
            tabIndex={-1}
            disabled={isFixed || quantity >= max}
            onPress={() => send(quantity + 1)}
            hitSlop={0}
            style={[styles().row, styles().beforeStepper]}
          >
            <Description item={item} />
          </PressableView>
          <QuantityInput
            inline
            label={item.name}
            value={quantity}
            max={max}
            readOnly={isFixed}
            onChange={(value) => send(value)}
          />
        </View>
      ) : (
        <PressableView
          role={type === 'single' ? 'radio' : 'checkbox'}
          aria-checked={selected}
          disabled={isFixed}
          onPress={() => send(type === 'single' || !selected)}
          activeOpacity={0.6}
          hitSlop={0}
          style={styles().row}
        >
          <Description item={item} />
          {type === 'single' ? <RadioButton selected={selected} /> : <CheckboxMark ticked={selected} />}
        </PressableView>
      )}
      {remarkLimits && selected && (
        <ProductAddonsRemark
          text={remark}
          limits={remarkLimits}
          displayErrors={displayErrors}
          onChange={(text) => send(type === 'quantity' ? quantity : true, text)}
        />
      )}
    </View>
  );
}

/** `onChange` is left out of the comparison: it names only the row and its section, which never change. */
export const ProductAddonsItem = memo(Row, (before, now) => JSON.stringify(before) === JSON.stringify(now));
