import type { ComponentType } from 'react';

export interface DatePickerProps {
  open: boolean;
  value: Date;
  minimum?: Date;
  maximum?: Date;
  /** "en-HK" */
  locale: string;
  /** A local calendar day. A spinner reports every turn. */
  onPick: (day: Date) => void;
  /** Closed without a choice. */
  onClose: () => void;
}

/** Android shows a dialog, iOS a spinner in its place, a browser a date field that covers the parent view. */
export type DatePicker = ComponentType<DatePickerProps>;
