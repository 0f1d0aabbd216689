import type { ComponentType } from 'react';

export interface DatePickerProps {
  open: boolean;
  value: Date;
  minimum?: Date;
  maximum?: Date;
  /** For example, "en-HK". */
  locale: string;
  /**
   * Called with a local calendar day when the customer selects it. The iOS spinner calls this on every turn.
   */
  onPick: (day: Date) => void;
  /** Called if the picker closes without a selection. */
  onClose: () => void;
}

/**
 * Shows a dialog on Android and an inline spinner on iOS. In browsers, shows a date field that covers its
 * parent view.
 */
export type DatePicker = ComponentType<DatePickerProps>;
