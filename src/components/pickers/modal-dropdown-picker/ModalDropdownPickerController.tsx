import { useState } from 'react';
import { ModalDropdownPickerView, type ModalDropdownPickerViewProps } from './ModalDropdownPickerView';

export interface ModalDropdownPickerProps
  extends Partial<Omit<ModalDropdownPickerViewProps, 'label' | 'width' | 'onFieldLayout'>> {
  /** The text of the chosen option. */
  value?: string | null;
}

/** A field that opens a list of texts beneath it, as wide as itself. */
export function ModalDropdownPickerController({
  value,
  placeholder = '',
  options = [],
  ...view
}: ModalDropdownPickerProps) {
  const [width, setWidth] = useState(50);
  return (
    <ModalDropdownPickerView
      label={value ?? ''}
      placeholder={placeholder}
      options={options}
      width={width}
      onFieldLayout={(event) => setWidth(event.nativeEvent.layout.width)}
      {...view}
    />
  );
}
