import { useEffect, useRef, useState } from 'react';
import {
  SelectorDialogPickerView,
  type SelectorDialogPickerViewProps,
  type SelectorOption,
} from './SelectorDialogPickerView';

type ViewOnly = 'isOpen' | 'isPlaceholder' | 'onOpen' | 'onClose';

export interface SelectorDialogPickerProps
  extends Partial<Omit<SelectorDialogPickerViewProps, ViewOnly | 'onSelect' | 'options'>> {
  dataSource?: readonly SelectorOption[] | null;
  selectedId?: unknown;
  /** Called with the index of the chosen option, or -1 when the choice is cleared. */
  onSelect?: (index: number) => void;
  placeholder?: string;
  /** Selects the only option automatically, once. */
  enableAutoSelect?: boolean;
}

/** A field that shows the chosen option and opens a sheet with all of them. */
export function SelectorDialogPickerController({
  dataSource,
  selectedId,
  onSelect,
  placeholder = '',
  enableAutoSelect = true,
  ...view
}: SelectorDialogPickerProps) {
  const [isOpen, setOpen] = useState(false);
  const hasChosen = useRef(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs only when the options change
  useEffect(() => {
    if (hasChosen.current || !enableAutoSelect || dataSource?.length !== 1) return;
    const [only] = dataSource;
    if (only?.id === selectedId || only?.disabled) return;
    hasChosen.current = true;
    onSelect?.(0);
  }, [dataSource]);

  const options = (dataSource ?? []).map((option) => ({
    ...option,
    name: String(option.name ?? '') ? option.name : option.text,
    selected: option.id === selectedId,
  }));
  const value = options.find((option) => option.selected)?.name ?? placeholder;
  const choose = (index: number) => {
    onSelect?.(index);
    setOpen(false);
  };

  return (
    <SelectorDialogPickerView
      value={value}
      isPlaceholder={value === placeholder}
      {...view}
      options={options}
      isOpen={isOpen}
      onOpen={() => setOpen(true)}
      onClose={() => setOpen(false)}
      onSelect={choose}
    />
  );
}
