/*
 * Shows a pressable field and opens the platform's date picker from it. The selection starts as
 * `defaultDate`, is replaced by each picked date, and starts over when the parent passes a
 * different default. Picked dates go to `onChange` as `Date` objects, while the field displays
 * only strings, so the parent passes the choice back as a string to make it visible. On iOS the
 * picker sits in a modal panel with a close button; elsewhere it is rendered directly beside the
 * field.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, type TextStyle, View, type ViewInstance, type ViewStyle } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { ModalLayer } from '@/components/overlays/modal-layer';
import { dayjs } from '@/core/dates';
import { Locale, t } from '@/core/locale';
import { DatePicker as PlatformPicker } from '@/platform/date-picker';
import { device } from '@/platform/device';
import { useWindow } from '@/platform/window';
import { restoreFocus } from './restore-focus';
import styles from './styles';

export interface DatePickerProps {
  /**
   * The picker's initial date. The field also shows the date if it is a string, but not if it is a `Date`.
   */
  defaultDate?: Date | string | null;
  minimumDate?: Date;
  /**
   * Both limits go to the platform picker and also clamp its initial value. They do not affect the
   * text in the field.
   */
  maximumDate?: Date;
  disabled?: boolean;
  placeHolderText?: string;
  placeHolderTextStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
  /**
   * Called only when the selection is a non-empty string, since a `Date` is not displayed. Without
   * it, 5 March 1990 appears as 5/3/1990.
   */
  formatChosenDate?: (date: Date) => string;
  onChange?: (date: Date) => void;
  /** The field's name, which screen readers announce before the date. */
  label?: string | null;
  style?: StyleProp<ViewStyle>;
  /**
   * Receives the pressable field, not the view around it.
   */
  ref?: Ref<ViewInstance>;
}

/**
 * Day.js reads a date-only string as local time, whereas `new Date('1990-03-05')` would read it as
 * UTC and could give the previous day.
 */
const toDate = (date: Date | string) => (typeof date === 'string' ? dayjs(date).toDate() : date);

/**
 * A missing limit defaults to the date itself, so that comparison never clamps. With a maximum of
 * 1 January 2000 and no default date, today becomes 1 January 2000.
 */
function clampDate(date: Date, minimum = date, maximum = date) {
  if (date < minimum) return minimum;
  return date > maximum ? maximum : date;
}

/** A date field that opens the system's date picker. */
export function DatePicker({
  defaultDate,
  minimumDate,
  maximumDate,
  disabled = false,
  placeHolderText,
  placeHolderTextStyle,
  textStyle,
  formatChosenDate,
  onChange,
  label,
  style,
  ref,
}: DatePickerProps) {
  const [isOpen, setOpen] = useState(false);
  const [previousDefaultDate, setPreviousDefaultDate] = useState(defaultDate);
  const [selectedDate, setSelectedDate] = useState(defaultDate);
  // Setting state during render makes React render again before it shows the old date. A picked
  // date lasts until `defaultDate` changes, and a change to null clears it.
  if (defaultDate !== previousDefaultDate) {
    setPreviousDefaultDate(defaultDate);
    setSelectedDate(defaultDate);
  }
  const fieldRef = useRef<ViewInstance>(null);
  // Shares the field with the parent while `fieldRef` stays available here for restoring the
  // focus.
  useImperativeHandle(ref, () => fieldRef.current as ViewInstance, []);

  const visibleDate = typeof selectedDate === 'string' && selectedDate ? toDate(selectedDate) : null;
  const fieldText = visibleDate
    ? formatChosenDate
      ? formatChosenDate(visibleDate)
      : dayjs(visibleDate).format('D/M/YYYY')
    : placeHolderText;

  // Closing never calls `onChange`, so dates already reported on iOS stay selected.
  const closePicker = () => {
    setOpen(false);
    restoreFocus(fieldRef);
  };
  const picker = (
    <PlatformPicker
      open={isOpen}
      value={clampDate(selectedDate ? toDate(selectedDate) : new Date(), minimumDate, maximumDate)}
      minimum={minimumDate}
      maximum={maximumDate}
      locale={Locale.currentLocale()}
      onPick={(date) => {
        // Keep the picker open on iOS, because it reports a date after every turn of a wheel.
        if (device.os !== 'ios') closePicker();
        setSelectedDate(date);
        onChange?.(date);
      }}
      onClose={closePicker}
    />
  );

  return (
    <View style={[styles().field, style]}>
      <PressableView
        ref={fieldRef}
        role="button"
        aria-label={[label, fieldText].filter((part) => part?.trim()).join(', ') || undefined}
        disabled={disabled}
        onPress={() => setOpen(true)}
        style={styles().button}
      >
        <Text
          limitsFontScale
          numberOfLines={1}
          style={[styles().text, selectedDate ? textStyle : placeHolderTextStyle]}
        >
          {fieldText}
        </Text>
      </PressableView>
      {device.os === 'ios' ? (
        <ModalLayer visible={isOpen} animation="fade" label={label ?? undefined} onSheetBack={closePicker}>
          <PressableView accessible={false} onPress={closePicker} style={styles().backdrop} />
          <PickerPanel onClose={closePicker}>{picker}</PickerPanel>
        </ModalLayer>
      ) : (
        picker
      )}
    </View>
  );
}

/** The panel with the iOS date picker at the bottom of the screen. */
function PickerPanel({ onClose, children }: { onClose: () => void; children: ReactNode }) {
  // Pads the panel by the bottom inset, so that its background reaches the screen edge while the
  // picker stays above the inset.
  const { bottom } = useWindow().insets;
  return (
    <View style={[styles().panel, { paddingBottom: bottom }]}>
      {children}
      <PressableView aria-label={t('ui.alert.close')} onPress={onClose} style={styles().closeButton}>
        <Icon name="IconCross" style={styles().closeIcon} />
      </PressableView>
    </View>
  );
}
