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
import { returnFocus } from './return-focus';
import styles from './styles';

export interface DatePickerProps {
  /** A string is shown in the field; a `Date` only sets where the picker starts. */
  defaultDate?: Date | string | null;
  minimumDate?: Date;
  maximumDate?: Date;
  disabled?: boolean;
  placeHolderText?: string;
  placeHolderTextStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
  formatChosenDate?: (date: Date) => string;
  onChange?: (date: Date) => void;
  /** Spoken before the date. */
  label?: string | null;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<ViewInstance>;
}

const dayOf = (date: Date | string) => (typeof date === 'string' ? dayjs(date).toDate() : date);

function within(date: Date, minimum = date, maximum = date) {
  if (date < minimum) return minimum;
  return date > maximum ? maximum : date;
}

/** A field that opens the platform's date picker. */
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
  const [given, setGiven] = useState(defaultDate);
  const [current, setCurrent] = useState(defaultDate);
  if (defaultDate !== given) {
    setGiven(defaultDate);
    setCurrent(defaultDate);
  }
  const field = useRef<ViewInstance>(null);
  useImperativeHandle(ref, () => field.current as ViewInstance, []);

  const chosen = typeof current === 'string' && current ? dayOf(current) : null;
  const text = chosen
    ? formatChosenDate
      ? formatChosenDate(chosen)
      : dayjs(chosen).format('D/M/YYYY')
    : placeHolderText;

  const close = () => {
    setOpen(false);
    returnFocus(field);
  };
  const picker = (
    <PlatformPicker
      open={isOpen}
      value={within(current ? dayOf(current) : new Date(), minimumDate, maximumDate)}
      minimum={minimumDate}
      maximum={maximumDate}
      locale={Locale.currentLocale()}
      onPick={(date) => {
        // The iOS spinner stays open and reports every turn.
        if (device.os !== 'ios') close();
        setCurrent(date);
        onChange?.(date);
      }}
      onClose={close}
    />
  );

  return (
    <View style={[styles().field, style]}>
      <PressableView
        ref={field}
        role="button"
        aria-label={[label, text].filter((part) => part?.trim()).join(', ') || undefined}
        disabled={disabled}
        onPress={() => setOpen(true)}
        style={styles().button}
      >
        <Text
          limitsFontScale
          numberOfLines={1}
          style={[styles().text, current ? textStyle : placeHolderTextStyle]}
        >
          {text}
        </Text>
      </PressableView>
      {device.os === 'ios' ? (
        <ModalLayer visible={isOpen} animation="fade" label={label ?? undefined} onBack={close}>
          <PressableView accessible={false} onPress={close} style={styles().dim} />
          <Panel onClose={close}>{picker}</Panel>
        </ModalLayer>
      ) : (
        picker
      )}
    </View>
  );
}

/** The bottom panel around the iOS spinner. */
function Panel({ onClose, children }: { onClose: () => void; children: ReactNode }) {
  const { bottom } = useWindow().insets;
  return (
    <View style={[styles().panel, { paddingBottom: bottom }]}>
      {children}
      <PressableView aria-label={t('ui.alert.close')} onPress={onClose} style={styles().close}>
        <Icon name="IconCross" style={styles().closeIcon} />
      </PressableView>
    </View>
  );
}
