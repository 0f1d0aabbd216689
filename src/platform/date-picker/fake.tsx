import { useEffect } from 'react';
import type { DatePickerProps, DatePicker as DatePickerType } from './types';

let drawn: DatePickerProps | null = null;

export const DatePicker: DatePickerType = (props) => {
  drawn = props.open ? props : null;
  useEffect(
    () => () => {
      drawn = null;
    },
    [],
  );
  return null;
};

export const datePickerFake = {
  /** The open picker's properties: a test calls `onPick` and `onClose` as the person would. */
  get open() {
    return drawn;
  },
  reset() {
    drawn = null;
  },
};
