import { type CSSProperties, useEffect, useRef } from 'react';
import { formatDay, parseDay } from './days';
import type { DatePickerProps, DatePicker as DatePickerType } from './types';

/**
 * Whether the browser has a date spinner that sends a change event on every turn, as on an iPhone. If so, the
 * picker reports the selected day only on blur.
 */
const hasDateSpinner = () => CSS.supports('-webkit-touch-callout', 'none');

export const DatePicker: DatePickerType = (props) => (props.open ? <DateField {...props} /> : null);

function DateField({ value, minimum, maximum, locale, onPick, onClose }: DatePickerProps) {
  const inputRef = useRef<HTMLInputElement>(null);
  const isTypingRef = useRef(false);
  const selectedDayTextRef = useRef('');

  useEffect(() => {
    const wasOpenedByKey = document.activeElement?.matches(':focus-visible');
    inputRef.current?.focus();
    // Don't open the calendar for keyboard users, because it would capture the keys with which they type the
    // date.
    if (wasOpenedByKey) return;
    try {
      inputRef.current?.showPicker();
    } catch {
      // Ignore this error. Browsers open the calendar only right after a press, but customers can still type
      // the date.
    }
  }, []);

  const finishSelection = () => {
    const text = selectedDayTextRef.current;
    selectedDayTextRef.current = '';
    if (text) onPick(parseDay(text));
    else onClose();
  };

  return (
    <input
      ref={inputRef}
      type="date"
      lang={locale}
      defaultValue={formatDay(value)}
      // Always set limits. Without them, a date would count as complete after the first digit of its year.
      min={minimum ? formatDay(minimum) : '1000-01-01'}
      max={maximum ? formatDay(maximum) : '9999-12-31'}
      onChange={({ target }) => {
        // Empty until the date is complete and within the limits.
        selectedDayTextRef.current = target.validity.valid ? target.value : '';
        if (selectedDayTextRef.current && !isTypingRef.current && !hasDateSpinner()) finishSelection();
      }}
      onKeyDown={(event) => {
        if (event.key === 'Enter') {
          const { value: text, validity } = event.currentTarget;
          selectedDayTextRef.current = validity.valid ? text : '';
          finishSelection();
        } else if (event.key === 'Escape') {
          event.preventDefault();
          onClose();
        } else isTypingRef.current = event.key !== 'Tab';
      }}
      onPointerDown={() => {
        isTypingRef.current = false;
      }}
      onBlur={finishSelection}
      style={inputStyle}
    />
  );
}

const inputStyle: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  boxSizing: 'border-box',
  padding: '0 10px',
  border: 0,
  background: '#fff',
  fontFamily: 'system-ui, sans-serif',
  // With a smaller font, Safari on an iPhone zooms in on the field.
  fontSize: 16,
};
