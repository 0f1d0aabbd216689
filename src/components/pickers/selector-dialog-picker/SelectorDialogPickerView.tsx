/*
 * Renders a field that shows the current value, and a bottom sheet with the options to choose
 * from. It keeps no state: pressing the field or closing the sheet only calls `onOpen` or
 * `onClose`, and the parent changes `isOpen` in response. Selecting and clearing both go through
 * `onSelect`.
 */
import type { ReactNode, Ref } from 'react';
import { type StyleProp, type TextStyle, View, type ViewInstance, type ViewStyle } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { BottomSheet } from '@/components/overlays/bottom-sheet';
import { type Option, OptionList } from '@/components/pickers/option-list';
import { t } from '@/core/locale';
import type { Json } from '@/core/records';
import styles from './styles';

export interface SelectorOption {
  id: unknown;
  name?: ReactNode;
  /** Shown if `name` is empty. */
  text?: string;
  disabled?: boolean;
  [field: string]: Json;
}

export interface SelectorDialogPickerViewProps {
  value: ReactNode;
  isPlaceholder: boolean;
  options: readonly Option[];
  isOpen: boolean;
  onOpen: () => void;
  onClose: () => void;
  /**
   * Gets the option's position in `options`, or -1 from the clear button, so check for -1 before
   * using it as an index.
   */
  onSelect: (index: number) => void;
  title?: string;
  disabled?: boolean;
  error?: boolean;
  enableClear?: boolean;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  textStyleOverride?: StyleProp<TextStyle>;
  indicatorStyle?: StyleProp<ViewStyle>;
  indicatorIconStyle?: StyleProp<TextStyle>;
  /** Additional props for the pressable field, such as accessibility props. */
  fieldProps?: object;
  ref?: Ref<ViewInstance>;
}

export function SelectorDialogPickerView(props: SelectorDialogPickerViewProps) {
  const { value, isPlaceholder, options, isOpen, onOpen, onClose, onSelect, title, ref } = props;
  const { disabled = false, error = false, enableClear = false } = props;
  // An error takes precedence over `disabled` in the colours. A disabled field with an error looks
  // like an error but still ignores presses.
  const sheet = styles({ state: error ? 'error' : disabled ? 'disable' : 'default', isPlaceholder });
  // There is nothing to clear until an option is selected, so the button stays hidden before that.
  const canClear = enableClear && options.some((option) => option.selected);
  // A React element cannot be read out as text, so the label then contains the title alone. With
  // the title "Size", the value "M" gives "Size, M", while the value "Size" gives just "Size".
  const valueText = typeof value === 'object' ? '' : value;

  // `fieldProps` is spread after `role` but before the label, the disabled state and the press
  // handler, so it can replace the role but not those.
  return (
    <>
      <PressableView
        ref={ref}
        role="button"
        {...props.fieldProps}
        aria-label={[title, valueText !== title && valueText].filter(Boolean).join(', ') || undefined}
        aria-expanded={isOpen}
        disabled={disabled}
        onPress={onOpen}
        style={[sheet.field, props.style]}
      >
        <Text
          limitsFontScale
          numberOfLines={1}
          style={[sheet.value, props.labelStyle, props.textStyleOverride]}
        >
          {value}
        </Text>
        <View style={[sheet.indicator, props.indicatorStyle]}>
          <Icon name="IconDropdown" style={[sheet.indicatorIcon, props.indicatorIconStyle]} />
        </View>
      </PressableView>
      <BottomSheet
        visible={isOpen}
        title={title}
        headerRight={
          canClear ? { text: t('ui.selectorDialog.clear'), onPress: () => onSelect(-1) } : undefined
        }
        bodyStyle={sheet.list}
        onRequestClose={onClose}
      >
        <OptionList options={options} onSelect={onSelect} />
      </BottomSheet>
    </>
  );
}
