import { useState } from 'react';
import { ModalDropdownPickerView, type ModalDropdownPickerViewProps } from './ModalDropdownPickerView';

export interface ModalDropdownPickerProps
  extends Partial<Omit<ModalDropdownPickerViewProps, 'label' | 'width' | 'onFieldLayout'>> {
  /** The text of the selected option. */
  value?: string | null;
}

/** A field that opens a dropdown list below it. The list is as wide as the field. */
export function ModalDropdownPickerController({
  value,
  placeholder = '',
  options = [],
  ...viewProps
}: ModalDropdownPickerProps) {
  const [width, setWidth] = useState(50);
  return (
    <ModalDropdownPickerView
      label={value ?? ''}
      placeholder={placeholder}
      options={options}
      width={width}
      onFieldLayout={(event) => setWidth(event.nativeEvent.layout.width)}
      {...viewProps}
    />
  );
}
