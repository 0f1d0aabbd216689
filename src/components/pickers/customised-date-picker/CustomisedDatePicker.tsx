import { type Ref, useState } from 'react';
import { View, type ViewInstance } from 'react-native';
import { SelectorDialogPicker } from '@/components/pickers/selector-dialog-picker';
import { t } from '@/core/locale';
import {
  type DatePart,
  type DatePartValues,
  formatDateParts,
  getPartLists,
  isInvalidDate,
  toDateParts,
} from './date-parts';
import styles from './styles';

export interface CustomisedDatePickerProps {
  /** The Day.js format of each field, in display order, such as `['DD', 'MMM', 'YYYY']`. */
  inputFormat: readonly string[];
  minimumDate?: Date | string | null;
  maximumDate?: Date | string | null;
  defaultDate?: Date | string | null;
  placeholder?: Partial<Record<DatePart, string>>;
  disabled?: boolean;
  error?: boolean;
  /**
   * Called with a date such as "1990-05-20" when all parts are selected, or with an empty string if that date
   * does not exist, such as 30 February.
   */
  onChange?: (date: string) => void;
  ref?: Ref<ViewInstance>;
}

/** Lets the customer select a date with separate day, month and year fields. */
export function CustomisedDatePicker({
  inputFormat,
  minimumDate,
  maximumDate,
  defaultDate,
  placeholder,
  disabled,
  error = false,
  onChange,
  ref,
}: CustomisedDatePickerProps) {
  const defaultParts = toDateParts(defaultDate);
  const defaultDateString = defaultParts ? formatDateParts(defaultParts) : '';
  const [previousDefaultDate, setPreviousDefaultDate] = useState(defaultDateString);
  const [selection, setSelection] = useState<DatePartValues>(defaultParts ?? {});
  if (defaultDateString !== previousDefaultDate) {
    setPreviousDefaultDate(defaultDateString);
    // Keep the selected parts if the parent clears an invalid date, so that the customer can correct them.
    if (defaultParts) setSelection(defaultParts);
  }

  const partLists = getPartLists(inputFormat, { minimumDate, maximumDate, selectedYear: selection.year });
  const visiblePartValues: DatePartValues = Object.fromEntries(
    partLists.map(({ type }) => [type, selection[type]]),
  );
  const selectPart = (type: DatePart, value?: string) => {
    setSelection({ ...selection, [type]: value });
    const nextPartValues = { ...visiblePartValues, [type]: value };
    if (partLists.every((list) => nextPartValues[list.type]))
      onChange?.(isInvalidDate(nextPartValues) ? '' : formatDateParts(nextPartValues));
  };

  return (
    <View style={styles().parts}>
      {partLists.map(({ type, options }, index) => (
        <View key={type} style={styles().part}>
          <SelectorDialogPicker
            ref={index === 0 ? ref : undefined}
            dataSource={options.map(({ label, value }) => ({ id: value, name: label }))}
            selectedId={selection[type]}
            value={
              options.find(({ value }) => value === selection[type])?.label ?? placeholder?.[type] ?? type
            }
            placeholder={placeholder?.[type]}
            title={t(`ui.customisedDatePicker.placeholder.${type}`)}
            error={error || (type === 'day' && isInvalidDate(visiblePartValues))}
            disabled={disabled}
            style={styles().field}
            textStyleOverride={styles().text}
            onSelect={(optionIndex) => selectPart(type, options[optionIndex]?.value)}
          />
        </View>
      ))}
    </View>
  );
}
