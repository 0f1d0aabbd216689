import { type CSSProperties, useEffect, useRef } from 'react';
import { fromText, toText } from './days';
import type { DatePickerProps, DatePicker as DatePickerType } from './types';

/** An iPhone's browser reports each turn of its wheels, so there the day counts when the field loses the focus. */
const reportsTurns = () => CSS.supports('-webkit-touch-callout', 'none');

export const DatePicker: DatePickerType = (props) => (props.open ? <DateField {...props} /> : null);

function DateField({ value, minimum, maximum, locale, onPick, onClose }: DatePickerProps) {
  const field = useRef<HTMLInputElement>(null);
  const isTyping = useRef(false);
  const picked = useRef('');

  useEffect(() => {
    const isOpenedByKey = document.activeElement?.matches(':focus-visible');
    field.current?.focus();
    // The calendar would take the keys with which the date is typed.
    if (isOpenedByKey) return;
    try {
      field.current?.showPicker();
    } catch {
      // Browsers open the calendar only right after a press; the field can be typed into all the same.
    }
  }, []);

  const finish = () => {
    const text = picked.current;
    picked.current = '';
    if (text) onPick(fromText(text));
    else onClose();
  };

  return (
    <input
      ref={field}
      type="date"
      lang={locale}
      defaultValue={toText(value)}
      // Without a limit the first digit of a year would already make a day.
      min={minimum ? toText(minimum) : '1000-01-01'}
      max={maximum ? toText(maximum) : '9999-12-31'}
      onChange={({ target }) => {
        // Empty while the date is incomplete.
        picked.current = target.validity.valid ? target.value : '';
        if (picked.current && !isTyping.current && !reportsTurns()) finish();
      }}
      onKeyDown={(event) => {
        if (event.key === 'Enter') {
          const { value: text, validity } = event.currentTarget;
          picked.current = validity.valid ? text : '';
          finish();
        } else if (event.key === 'Escape') {
          event.preventDefault();
          onClose();
        } else isTyping.current = event.key !== 'Tab';
      }}
      onPointerDown={() => {
        isTyping.current = false;
      }}
      onBlur={finish}
      style={style}
    />
  );
}

const style: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  boxSizing: 'border-box',
  padding: '0 10px',
  border: 0,
  background: '#fff',
  fontFamily: 'system-ui, sans-serif',
  // A smaller one makes an iPhone's browser enlarge the page.
  fontSize: 16,
};
