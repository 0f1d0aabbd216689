import {
  SelectorDialogPicker,
  type SelectorDialogPickerProps,
} from '@/components/pickers/selector-dialog-picker';
import type { Json } from '@/core/records';
import type { FormOption } from './types';

interface SelectorProps extends SelectorDialogPickerProps {
  list?: readonly FormOption[] | null;
  chosen: Json;
  onChoose?: (value: Json) => void;
}

/** Adapts the index-based `SelectorDialogPicker` to option values. */
export function Selector({ list, chosen, onChoose, ...picker }: SelectorProps) {
  const options = (list ?? []).map((entry, id) => ({
    ...(typeof entry === 'string' ? { name: entry, value: entry } : entry),
    id,
  }));
  return (
    <SelectorDialogPicker
      dataSource={options}
      selectedId={options.findIndex((option) => option.value === chosen)}
      onSelect={(index) => onChoose?.(options[index]?.value)}
      {...picker}
    />
  );
}
