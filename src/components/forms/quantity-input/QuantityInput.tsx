/*
 * Lets the customer change a quantity with minus and plus buttons and, depending on
 * `valueEditMode`, in a picker or a dialog. No quantity is stored here: each control passes the
 * new one to `onChange`, and the display changes when the parent passes another `value`.
 * `QuantityInput` decides which parts are visible or blocked, and `QuantityValue` selects what
 * appears between the buttons.
 */
import { useMemo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { SelectorDialogPicker } from '@/components/pickers/selector-dialog-picker';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import { announce } from '@/platform/announce';
import styles from './styles';

export interface QuantityInputProps {
  /** The name of the item, for screen readers. Needed on screens with several quantity inputs. */
  label?: string;
  /**
   * Shown as it is, even outside the limits. The next button press brings it back into range: with
   * a value of 12 and a `max` of 10, minus reports 10.
   */
  value?: number;
  min?: number;
  max?: number;
  /** The change per press, and the interval between the picker's options. */
  step?: number;
  onChange?: (quantity: number) => void;
  disabled?: boolean;
  /** Prevents changes without dimming the input, unlike `disabled`. */
  readOnly?: boolean;
  /** A compact variant for rows. Shows only the plus button while the quantity is 0. */
  inline?: boolean;
  /** Lets the customer select the quantity in a picker or type it into a dialog. */
  valueEditMode?: 'picker' | 'input' | (string & {});
  style?: StyleProp<ViewStyle>;
}

/**
 * Ends the picker's list when `max` is very large or, as by default, infinite. A higher `min`
 * takes precedence.
 */
const MAX_PICKER_QUANTITY = 9999;

/**
 * Returns at least one option, because the last value is never below `min`. `step` is a divisor,
 * so it has to be greater than 0.
 */
function createPickerOptions(min: number, max: number, step: number) {
  const maxOptionValue = Math.max(Math.min(max, MAX_PICKER_QUANTITY), min);
  // With min 1, max 6 and step 2, the length is floor(5 / 2) + 1 = 3, which gives 1, 3 and 5. The
  // picker leaves out 6, although the plus button goes from 5 to 6.
  return Array.from({ length: Math.floor((maxOptionValue - min) / step) + 1 }, (_, index) => {
    const value = min + index * step;
    return { id: value, name: String(value), value };
  });
}

export function QuantityInput({
  label,
  value = 0,
  min = 0,
  max = Number.POSITIVE_INFINITY,
  step = 1,
  onChange = () => {},
  disabled = false,
  readOnly = false,
  inline = false,
  valueEditMode,
  style,
}: QuantityInputProps) {
  const sheet = styles({ inline, disabled });
  const isFixed = disabled || readOnly;
  // If `min` is negative, 0 can still be reduced, so the minus button has to stay.
  const showsOnlyPlusButton = inline && value === 0 && min === 0;
  const valueProps = { value, min, max, step, onChange, isFixed, inline };

  function renderButton(delta: number) {
    const isMinusButton = delta < 0;
    const isButtonDisabled = isFixed || (isMinusButton ? value <= min : value >= max);
    return (
      <PressableView
        role="button"
        aria-label={[t(isMinusButton ? 'ui.accessibility.less' : 'ui.accessibility.more'), label]
          .filter(Boolean)
          .join(', ')}
        disabled={isButtonDisabled}
        onPress={() => {
          // The last step may be shorter than `step`: 9 + 3 with a `max` of 10 gives 10. If `min`
          // is above `max`, `max` wins here, unlike in the picker.
          const newQuantity = Math.min(Math.max(value + delta, min), max);
          // Announce the quantity on a press, not when `value` changes. Lists reuse this component for other
          // items, whose quantities would otherwise be announced too.
          announce(String(newQuantity));
          onChange(newQuantity);
        }}
        activeOpacity={0.5}
        style={[sheet.button, isButtonDisabled && !disabled && sheet.dimmed]}
      >
        <Icon
          name={isMinusButton ? 'IconQuantityMinus' : 'IconQuantityPlus'}
          width={inline ? 18 : 20}
          height={inline ? 18 : 20}
          style={isButtonDisabled || showsOnlyPlusButton ? sheet.faintIcon : sheet.icon}
        />
      </PressableView>
    );
  }

  // The empty view takes the place of the minus button. Without it, `space-between` would move the
  // lone plus button to the start of the row.
  return (
    <View style={[sheet.container, style]}>
      {showsOnlyPlusButton ? <View /> : renderButton(-step)}
      {!showsOnlyPlusButton && <QuantityValue {...valueProps} mode={disabled ? 'default' : valueEditMode} />}
      {renderButton(step)}
    </View>
  );
}

interface QuantityValueProps
  extends Required<Pick<QuantityInputProps, 'value' | 'min' | 'max' | 'step' | 'onChange'>> {
  /**
   * Values other than "picker" and "input" show plain text, including the "default" that a
   * disabled input gets.
   */
  mode?: string;
  isFixed: boolean;
  inline: boolean;
}

function QuantityValue({ mode, ...props }: QuantityValueProps) {
  const text = (
    <Text limitsFontScale style={styles({ inline: props.inline }).value}>
      {props.value}
    </Text>
  );
  if (mode === 'picker') return <QuantityPicker {...props} />;
  return mode === 'input' ? <QuantityDialogButton {...props}>{text}</QuantityDialogButton> : text;
}

function QuantityPicker({ value, min, max, step, onChange, isFixed }: QuantityValueProps) {
  // Keep the list between renders, because it has 10,000 options with the default limits and step.
  const options = useMemo(() => createPickerOptions(min, max, step), [min, max, step]);
  return (
    <SelectorDialogPicker
      dataSource={options}
      selectedId={value}
      title={t('screens.cart.item.chooseQuantity')}
      disabled={isFixed}
      onSelect={(index) => {
        const option = options[index];
        if (option) onChange(option.value);
      }}
      style={styles().picker}
      labelStyle={styles().pickerLabel}
      textStyleOverride={styles().pickerText}
      indicatorStyle={styles().hiddenIndicator}
    />
  );
}

/**
 * Passes the dialog's result straight to `onChange`, without limiting it or rounding it to `step`.
 * The dialog receives `min` and `max`, but not `step`.
 */
function QuantityDialogButton({
  value,
  min,
  max,
  onChange,
  isFixed,
  children,
}: QuantityValueProps & { children: React.ReactNode }) {
  const navigator = useNavigator();
  return (
    <PressableView
      role="button"
      disabled={isFixed}
      onPress={() =>
        navigator.navigate('ModalDialog', { key: 'quantityValueInput', value, min, max, onUpdate: onChange })
      }
      style={styles().dialogButton}
    >
      {children}
    </PressableView>
  );
}
