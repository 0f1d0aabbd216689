/*
 * Translates in both directions between a form's option values and the positions that the picker
 * works with.
 */
import {
  SelectorDialogPicker,
  type SelectorDialogPickerProps,
} from '@/components/pickers/selector-dialog-picker';
import type { Json } from '@/core/records';
import type { FormOption } from './types';

interface SelectorProps extends SelectorDialogPickerProps {
  list?: readonly FormOption[] | null;
  selectedValue: Json;
  onSelectValue?: (value: Json) => void;
}

/** Wraps `SelectorDialogPicker` to accept and report option values instead of indices. */
export function Selector({ list, selectedValue, onSelectValue, ...pickerProps }: SelectorProps) {
  // The ID is set last, so it is always the option's position. Matching is strict: the value "5"
  // doesn't select 5, and no match gives -1.
  const options = (list ?? []).map((option, id) => ({
    ...(typeof option === 'string' ? { name: option, value: option } : option),
    id,
  }));
  return (
    <SelectorDialogPicker
      dataSource={options}
      selectedId={options.findIndex((option) => option.value === selectedValue)}
      onSelect={(index) => onSelectValue?.(options[index]?.value)}
      {...pickerProps}
    />
  );
}
