import { useEffect } from 'react';
import type { DatePickerProps, DatePicker as DatePickerType } from './types';

let openProps: DatePickerProps | null = null;

export const DatePicker: DatePickerType = (props) => {
  openProps = props.open ? props : null;
  useEffect(
    () => () => {
      openProps = null;
    },
    [],
  );
  return null;
};

export const datePickerFake = {
  /** The props of the open picker, or null. Tests call `onPick` and `onClose` as the customer would. */
  get pickerProps() {
    return openProps;
  },
  reset() {
    openProps = null;
  },
};
