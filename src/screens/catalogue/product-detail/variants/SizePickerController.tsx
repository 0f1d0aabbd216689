import type { ReactNode } from 'react';
import { SelectorDialogPicker } from '@/components/pickers/selector-dialog-picker';
import { t } from '@/core/locale';
import styles from './size-styles';

export interface SizePickerControllerProps {
  dataSource?: readonly { id: number; name: ReactNode; disabled: boolean }[];
  placeholder?: string;
  selectedId?: number | null;
  /** Called with the index of the selected size. */
  onSelect?: (index: number) => void;
  disabled?: boolean;
}

/** Shows the selected size in a field. Pressing the field opens a list of all sizes. */
export function SizePickerController({
  dataSource = [],
  placeholder = t('ui.sizePicker.selectSize'),
  ...picker
}: SizePickerControllerProps) {
  return (
    <SelectorDialogPicker
      {...picker}
      // `resolveSelection` already selects the only size. The picker would also change the size of an edited
      // cart line.
      enableAutoSelect={false}
      dataSource={dataSource}
      placeholder={placeholder}
      title={placeholder}
      style={styles().picker}
    />
  );
}
