import { useEffect, useRef, useState } from 'react';
import {
  SelectorDialogPickerView,
  type SelectorDialogPickerViewProps,
  type SelectorOption,
} from './SelectorDialogPickerView';

type ControlledPropName = 'isOpen' | 'isPlaceholder' | 'onOpen' | 'onClose';

export interface SelectorDialogPickerProps
  extends Partial<Omit<SelectorDialogPickerViewProps, ControlledPropName | 'onSelect' | 'options'>> {
  dataSource?: readonly SelectorOption[] | null;
  selectedId?: unknown;
  /** Called with the index of the selected option, or with -1 when the selection is cleared. */
  onSelect?: (index: number) => void;
  placeholder?: string;
  /**
   * Whether to select the option automatically if `dataSource` contains only one option. This happens at most
   * once, so that customers can clear the selection.
   */
  enableAutoSelect?: boolean;
}

/** A field that shows the selected option and opens a sheet with all options. */
export function SelectorDialogPickerController({
  dataSource,
  selectedId,
  onSelect,
  placeholder = '',
  enableAutoSelect = true,
  ...viewProps
}: SelectorDialogPickerProps) {
  const [isOpen, setOpen] = useState(false);
  const hasAutoSelectedRef = useRef(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs only when the options change
  useEffect(() => {
    if (hasAutoSelectedRef.current || !enableAutoSelect || dataSource?.length !== 1) return;
    const [onlyOption] = dataSource;
    if (onlyOption?.id === selectedId || onlyOption?.disabled) return;
    hasAutoSelectedRef.current = true;
    onSelect?.(0);
  }, [dataSource]);

  const options = (dataSource ?? []).map((option) => ({
    ...option,
    name: String(option.name ?? '') ? option.name : option.text,
    selected: option.id === selectedId,
  }));
  const value = options.find((option) => option.selected)?.name ?? placeholder;
  const handleSelect = (index: number) => {
    onSelect?.(index);
    setOpen(false);
  };

  return (
    <SelectorDialogPickerView
      value={value}
      isPlaceholder={value === placeholder}
      {...viewProps}
      options={options}
      isOpen={isOpen}
      onOpen={() => setOpen(true)}
      onClose={() => setOpen(false)}
      onSelect={handleSelect}
    />
  );
}
