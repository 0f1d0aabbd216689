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
  /** A string is shown in the field. A `Date` only sets the picker's initial date. */
  defaultDate?: Date | string | null;
  minimumDate?: Date;
  maximumDate?: Date;
  disabled?: boolean;
  placeHolderText?: string;
  placeHolderTextStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
  formatChosenDate?: (date: Date) => string;
  onChange?: (date: Date) => void;
  /** What screen readers announce before the date. */
  label?: string | null;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<ViewInstance>;
}

const toDate = (date: Date | string) => (typeof date === 'string' ? dayjs(date).toDate() : date);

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
  if (defaultDate !== previousDefaultDate) {
    setPreviousDefaultDate(defaultDate);
    setSelectedDate(defaultDate);
  }
  const fieldRef = useRef<ViewInstance>(null);
  useImperativeHandle(ref, () => fieldRef.current as ViewInstance, []);

  const visibleDate = typeof selectedDate === 'string' && selectedDate ? toDate(selectedDate) : null;
  const text = visibleDate
    ? formatChosenDate
      ? formatChosenDate(visibleDate)
      : dayjs(visibleDate).format('D/M/YYYY')
    : placeHolderText;

  const close = () => {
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
        if (device.os !== 'ios') close();
        setSelectedDate(date);
        onChange?.(date);
      }}
      onClose={close}
    />
  );

  return (
    <View style={[styles().field, style]}>
      <PressableView
        ref={fieldRef}
        role="button"
        aria-label={[label, text].filter((part) => part?.trim()).join(', ') || undefined}
        disabled={disabled}
        onPress={() => setOpen(true)}
        style={styles().button}
      >
        <Text
          limitsFontScale
          numberOfLines={1}
          style={[styles().text, selectedDate ? textStyle : placeHolderTextStyle]}
        >
          {text}
        </Text>
      </PressableView>
      {device.os === 'ios' ? (
        <ModalLayer visible={isOpen} animation="fade" label={label ?? undefined} onBack={close}>
          <PressableView accessible={false} onPress={close} style={styles().backdrop} />
          <PickerPanel onClose={close}>{picker}</PickerPanel>
        </ModalLayer>
      ) : (
        picker
      )}
    </View>
  );
}

/** The panel with the iOS date picker at the bottom of the screen. */
function PickerPanel({ onClose, children }: { onClose: () => void; children: ReactNode }) {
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
