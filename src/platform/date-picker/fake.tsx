import { useEffect } from 'react';
import type { DatePickerProps, DatePicker as DatePickerType } from './types';

let rendered: DatePickerProps | null = null;

export const DatePicker: DatePickerType = (props) => {
  rendered = props.open ? props : null;
  useEffect(
    () => () => {
      rendered = null;
    },
    [],
  );
  return null;
};

export const datePickerFake = {
  /** The open picker's properties: a test calls `onPick` and `onClose` as the person would. */
  get openPicker() {
    return rendered;
  },
  reset() {
    rendered = null;
  },
};
