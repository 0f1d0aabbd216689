import type { ReactNode } from 'react';
import { SelectorDialogPicker } from '@/components/pickers/selector-dialog-picker';
import { t } from '@/core/locale';
import styles from './size-styles';

export interface SizePickerControllerProps {
  dataSource?: readonly { id: number; name: ReactNode; disabled: boolean }[];
  placeholder?: string;
  selectedId?: number | null;
  /** Called with the index of the chosen size. */
  onSelect?: (index: number) => void;
  disabled?: boolean;
}

/** A field with the chosen size that opens a sheet with all of them. */
export function SizePickerController({
  dataSource = [],
  placeholder = t('ui.sizePicker.selectSize'),
  ...picker
}: SizePickerControllerProps) {
  return (
    <SelectorDialogPicker
      {...picker}
      dataSource={dataSource}
      placeholder={placeholder}
      title={placeholder}
      style={styles().picker}
    />
  );
}
