import { type CSSProperties, useEffect, useRef } from 'react';
import { formatDay, parseDay } from './days';
import type { DatePickerProps, DatePicker as DatePickerType } from './types';

/**
 * Whether the browser reports every turn of the spinner, as on an iPhone. The day is then reported on blur.
 */
const reportsEveryTurn = () => CSS.supports('-webkit-touch-callout', 'none');

export const DatePicker: DatePickerType = (props) => (props.open ? <DateField {...props} /> : null);

function DateField({ value, minimum, maximum, locale, onPick, onClose }: DatePickerProps) {
  const inputRef = useRef<HTMLInputElement>(null);
  const isTypingRef = useRef(false);
  const pickedTextRef = useRef('');

  useEffect(() => {
    const wasOpenedByKey = document.activeElement?.matches(':focus-visible');
    inputRef.current?.focus();
    // Don't open the calendar for keyboard users, because it would receive the keys that they type the date
    // with.
    if (wasOpenedByKey) return;
    try {
      inputRef.current?.showPicker();
    } catch {
      // Browsers open the calendar only right after a press. Customers can still type the date.
    }
  }, []);

  const finishSelection = () => {
    const text = pickedTextRef.current;
    pickedTextRef.current = '';
    if (text) onPick(parseDay(text));
    else onClose();
  };

  return (
    <input
      ref={inputRef}
      type="date"
      lang={locale}
      defaultValue={formatDay(value)}
      // Without a limit, a date would count as complete after the first digit of its year.
      min={minimum ? formatDay(minimum) : '1000-01-01'}
      max={maximum ? formatDay(maximum) : '9999-12-31'}
      onChange={({ target }) => {
        // Empty until the date is complete and within the limits.
        pickedTextRef.current = target.validity.valid ? target.value : '';
        if (pickedTextRef.current && !isTypingRef.current && !reportsEveryTurn()) finishSelection();
      }}
      onKeyDown={(event) => {
        if (event.key === 'Enter') {
          const { value: text, validity } = event.currentTarget;
          pickedTextRef.current = validity.valid ? text : '';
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
