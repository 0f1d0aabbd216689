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
  /** What is counted, for screen readers, where a page has several steppers. */
  label?: string;
  value?: number;
  min?: number;
  max?: number;
  /** The change per press, and the step between the picker's choices. */
  step?: number;
  onChange?: (quantity: number) => void;
  disabled?: boolean;
  /** Cannot be changed, but is not dimmed. */
  readOnly?: boolean;
  /** The compact variant for rows, which shows only the plus button at 0. */
  inline?: boolean;
  /** Whether the number can be picked from a list or typed into a dialog. */
  valueEditMode?: 'picker' | 'input' | (string & {});
  style?: StyleProp<ViewStyle>;
}

const MOST = 9999;

function choicesBetween(min: number, max: number, step: number) {
  const last = Math.max(Math.min(max, MOST), min);
  return Array.from({ length: Math.floor((last - min) / step) + 1 }, (_, place) => {
    const value = min + place * step;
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
  const isNone = inline && value === 0 && min === 0;
  const shared = { value, min, max, step, onChange, isFixed, inline };

  function renderButton(change: number) {
    const isMinus = change < 0;
    const isOff = isFixed || (isMinus ? value <= min : value >= max);
    return (
      <PressableView
        role="button"
        aria-label={[t(isMinus ? 'ui.accessibility.less' : 'ui.accessibility.more'), label]
          .filter(Boolean)
          .join(', ')}
        disabled={isOff}
        onPress={() => {
          const next = Math.min(Math.max(value + change, min), max);
          // On the press and not on every new value, because lists recycle their rows.
          announce(String(next));
          onChange(next);
        }}
        activeOpacity={0.5}
        style={[sheet.button, isOff && !disabled && sheet.dimmed]}
      >
        <Icon
          name={isMinus ? 'IconQuantityMinus' : 'IconQuantityPlus'}
          width={inline ? 18 : 20}
          height={inline ? 18 : 20}
          style={isOff || isNone ? sheet.faintIcon : sheet.icon}
        />
      </PressableView>
    );
  }

  return (
    <View style={[sheet.container, style]}>
      {isNone ? <View /> : renderButton(-step)}
      {!isNone && <Value {...shared} mode={disabled ? 'default' : valueEditMode} />}
      {renderButton(step)}
    </View>
  );
}

interface ValueProps
  extends Required<Pick<QuantityInputProps, 'value' | 'min' | 'max' | 'step' | 'onChange'>> {
  mode?: string;
  isFixed: boolean;
  inline: boolean;
}

function Value({ mode, ...props }: ValueProps) {
  const text = (
    <Text limitsFontScale style={styles({ inline: props.inline }).value}>
      {props.value}
    </Text>
  );
  if (mode === 'picker') return <PickedValue {...props} />;
  return mode === 'input' ? <TypedValue {...props}>{text}</TypedValue> : text;
}

function PickedValue({ value, min, max, step, onChange, isFixed }: ValueProps) {
  const choices = useMemo(() => choicesBetween(min, max, step), [min, max, step]);
  return (
    <SelectorDialogPicker
      dataSource={choices}
      selectedId={value}
      title={t('screens.cart.item.chooseQuantity')}
      disabled={isFixed}
      onSelect={(place) => {
        const choice = choices[place];
        if (choice) onChange(choice.value);
      }}
      style={styles().picker}
      labelStyle={styles().pickerLabel}
      textStyleOverride={styles().pickerText}
      indicatorStyle={styles().noIndicator}
    />
  );
}

function TypedValue({
  value,
  min,
  max,
  onChange,
  isFixed,
  children,
}: ValueProps & { children: React.ReactNode }) {
  const navigator = useNavigator();
  return (
    <PressableView
      role="button"
      disabled={isFixed}
      onPress={() =>
        navigator.navigate('ModalDialog', { key: 'quantityValueInput', value, min, max, onUpdate: onChange })
      }
      style={styles().field}
    >
      {children}
    </PressableView>
  );
}
