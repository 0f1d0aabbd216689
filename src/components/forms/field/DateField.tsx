/*
 * Edits a date either part by part or with the platform's picker, depending on whether
 * `options.inputFormat` names any parts. Both branches share the same label, required flag and
 * errors, and report changes through the record's `onChange`.
 */
import type { Ref } from 'react';
import type { ViewInstance } from 'react-native';
import { FormInput } from '@/components/forms/form-input';
import { CustomisedDatePicker } from '@/components/pickers/customised-date-picker';
import { DatePicker } from '@/components/pickers/date-picker';
import { dayjs } from '@/core/dates';
import { isEmpty } from '@/core/json';
import { t } from '@/core/locale';
import styles from './styles';
import type { DateOptions, FieldRecord } from './types';

/**
 * Renders a selector for each date part in `inputFormat`, such as the year. If there are no date parts,
 * renders the platform's date picker.
 */
export function DateField({ controlRef, ...record }: FieldRecord & { controlRef: Ref<ViewInstance> }) {
  const { label, value, required, disabled = false, errors, placeholder, onChange } = record;
  const { inputFormat, minimumDate, maximumDate, defaultDate } = (record.options ?? {}) as DateOptions;
  // Empty entries don't count as parts: `['YYYY', '', 'MM']` leaves two selectors, while `['']`
  // leaves none and so leads to the platform's picker.
  const dateParts = (inputFormat ?? []).filter(Boolean);
  const fieldProps = { label, isFieldRequired: required, errors };

  // In this branch, the selectors start from `value` alone, and `options.defaultDate` is not used.
  if (dateParts.length > 0) {
    return (
      <FormInput
        {...fieldProps}
        inputType="component"
        Component={
          <CustomisedDatePicker
            ref={controlRef}
            inputFormat={dateParts}
            minimumDate={minimumDate}
            maximumDate={maximumDate}
            defaultDate={value}
            disabled={disabled}
            placeholder={{
              year: t('ui.customisedDatePicker.placeholder.year'),
              month: t('ui.customisedDatePicker.placeholder.month'),
              day: t('ui.customisedDatePicker.placeholder.day'),
            }}
            error={!isEmpty(errors)}
            onChange={onChange}
          />
        }
      />
    );
  }
  const sheet = styles({ disabled });
  // `options.defaultDate` is just the picker's starting date while `value` is empty; it is not
  // reported to the form by itself. A picked date is reduced to its calendar day, so 31 December
  // 1991 at 23:59 is reported as "1991-12-31".
  return (
    <FormInput
      {...fieldProps}
      inputType="componentWithInputBoxStyle"
      textIcon="IconCaretDown"
      Component={
        <DatePicker
          ref={controlRef}
          style={sheet.datepicker}
          defaultDate={isEmpty(value) ? defaultDate : value}
          minimumDate={minimumDate}
          maximumDate={maximumDate}
          placeHolderText={placeholder}
          placeHolderTextStyle={sheet.datePlaceholder}
          textStyle={sheet.date}
          disabled={disabled}
          label={label}
          onChange={(date) => onChange?.(dayjs(date).format('YYYY-MM-DD'))}
        />
      }
    />
  );
}
