import type { ComponentType } from 'react';

export interface DatePickerProps {
  open: boolean;
  value: Date;
  minimum?: Date;
  maximum?: Date;
  /** For example, "en-HK". */
  locale: string;
  /** Receives a local calendar day. Spinners call this on every turn. */
  onPick: (day: Date) => void;
  /** Called if the picker closes without a selection. */
  onClose: () => void;
}

/**
 * Shows a dialog on Android, an inline spinner on iOS, and in browsers a date field that covers the parent
 * view.
 */
export type DatePicker = ComponentType<DatePickerProps>;
