import type { ReactNode, Ref } from 'react';
import { type StyleProp, type TextStyle, View, type ViewInstance } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { type FieldErrors, getErrorText } from '@/components/forms/form-input';
import { Text } from '@/components/layout/text';
import { HTMLView, type HTMLViewProps } from '@/components/media/html-view';
import { Icon } from '@/components/media/icon';
import { stripHtml } from '@/helpers/html';
import styles from './styles';

export interface CheckboxProps {
  /** Ticked only when exactly `true`. */
  value?: unknown;
  /** Alias of `value`; `value` wins. */
  selected?: unknown;
  onValueChange?: (ticked: boolean) => void;
  /** Alias of `onValueChange`; `onValueChange` wins. */
  onChange?: (ticked: boolean) => void;
  label?: string | null;
  /** A custom label; wins over `htmlLabel` and `label`. */
  labelComponent?: ReactNode;
  /** An HTML label, which may hold links; wins over `label`. */
  htmlLabel?: HTMLViewProps | null;
  errors?: FieldErrors;
  displayErrorMessage?: boolean;
  disabled?: boolean;
  /** Cannot be pressed, but is not dimmed. */
  readOnly?: boolean;
  onRef?: Ref<ViewInstance>;
}

const tick = (style: StyleProp<TextStyle>) => <Icon name="IconTick" width={12} height={12} style={style} />;

/** Only the box, for a row that handles the presses itself. */
export function CheckboxMark({ ticked }: { ticked: boolean }) {
  const sheet = styles({ ticked, disabled: false, hasErrors: false });
  return <View style={sheet.box}>{ticked && tick(sheet.tick)}</View>;
}

export function Checkbox({
  selected = false,
  value = selected,
  onChange,
  onValueChange = onChange,
  label,
  labelComponent,
  htmlLabel,
  errors,
  displayErrorMessage = true,
  disabled = false,
  readOnly = false,
  onRef,
}: CheckboxProps) {
  const ticked = value === true;
  const sheet = styles({ ticked, disabled, hasErrors: Boolean(errors) });
  const message = displayErrorMessage ? getErrorText(errors) : '';
  const press = {
    disabled: disabled || readOnly,
    onPress: () => onValueChange?.(!ticked),
  };
  const control = {
    role: 'checkbox',
    'aria-checked': ticked,
    'aria-label': label || stripHtml(htmlLabel?.html),
    accessibilityHint: message || undefined,
  } as const;
  // Screen readers must reach the links of a rich label, so there only the box is the control.
  const hasRichLabel = Boolean(labelComponent || htmlLabel?.html);
  const mark = ticked && tick(sheet.tick);

  return (
    <View style={sheet.whole}>
      <PressableView
        ref={hasRichLabel ? undefined : onRef}
        activeOpacity={0.8}
        style={sheet.row}
        {...press}
        {...(hasRichLabel ? { accessible: false, role: 'none', tabIndex: -1 } : control)}
      >
        {hasRichLabel ? (
          <PressableView ref={onRef} style={sheet.box} {...press} {...control}>
            {mark}
          </PressableView>
        ) : (
          <View style={sheet.box}>{mark}</View>
        )}
        <View style={sheet.labelArea}>
          {labelComponent ||
            (htmlLabel?.html ? (
              <HTMLView tagsStylesOverride={{ p: sheet.paragraph, a: sheet.link }} {...htmlLabel} />
            ) : label ? (
              <Text style={sheet.label}>{label}</Text>
            ) : null)}
        </View>
      </PressableView>
      {message ? (
        <Text role="alert" style={sheet.error}>
          {message}
        </Text>
      ) : null}
    </View>
  );
}
