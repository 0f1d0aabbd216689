import { type Ref, useState } from 'react';
import { View, type ViewInstance } from 'react-native';
import { SelectorDialogPicker } from '@/components/pickers/selector-dialog-picker';
import { t } from '@/core/locale';
import { type DatePart, dateText, isImpossible, partLists, partsOf, type Selection } from './date-parts';
import styles from './styles';

export interface CustomisedDatePickerProps {
  /** The date format token of each part, in display order. */
  inputFormat: readonly string[];
  minimumDate?: Date | string | null;
  maximumDate?: Date | string | null;
  defaultDate?: Date | string | null;
  placeholder?: Partial<Record<DatePart, string>>;
  disabled?: boolean;
  error?: boolean;
  /** Gets the date as "YYYY-MM-DD" once every part is chosen, and an empty text for a day that does not exist. */
  onChange?: (date: string) => void;
  ref?: Ref<ViewInstance>;
}

/** A date that is chosen part by part. */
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
  const givenParts = partsOf(defaultDate);
  const given = givenParts ? dateText(givenParts) : '';
  const [lastGiven, setLastGiven] = useState(given);
  const [selection, setSelection] = useState<Selection>(givenParts ?? {});
  if (given !== lastGiven) {
    setLastGiven(given);
    // When the parent clears the date the chosen parts stay, so that the wrong one can be corrected.
    if (givenParts) setSelection(givenParts);
  }

  const lists = partLists(inputFormat, { minimumDate, maximumDate, storedYear: selection.year });
  const shown: Selection = Object.fromEntries(lists.map(({ type }) => [type, selection[type]]));
  const choose = (type: DatePart, value?: string) => {
    setSelection({ ...selection, [type]: value });
    const chosen = { ...shown, [type]: value };
    if (lists.every((list) => chosen[list.type])) onChange?.(isImpossible(chosen) ? '' : dateText(chosen));
  };

  return (
    <View style={styles().parts}>
      {lists.map(({ type, options }, index) => (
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
            error={error || (type === 'day' && isImpossible(shown))}
            disabled={disabled}
            style={styles().field}
            textStyleOverride={styles().text}
            onSelect={(place) => choose(type, options[place]?.value)}
          />
        </View>
      ))}
    </View>
  );
}
