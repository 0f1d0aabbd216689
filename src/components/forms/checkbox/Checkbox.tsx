import type { ReactNode, Ref } from 'react';
import { type StyleProp, type TextStyle, View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { errorText, type FieldErrors } from '@/components/forms/form-input';
import { Text } from '@/components/layout/text';
import { HTMLView, type HTMLViewProps } from '@/components/media/html-view';
import { Icon } from '@/components/media/icon';
import { stripHtml } from '@/helpers/html';
import styles from './styles';

export interface CheckboxProps {
  /** Only exactly true is ticked. */
  value?: unknown;
  /** The same as `value`, which wins. */
  selected?: unknown;
  onValueChange?: (ticked: boolean) => void;
  /** The same as `onValueChange`, which wins. */
  onChange?: (ticked: boolean) => void;
  label?: string | null;
  /** A label of one's own; it goes before the others. */
  labelComponent?: ReactNode;
  /** A label with links, which goes before the plain one. */
  htmlLabel?: HTMLViewProps | null;
  errors?: FieldErrors;
  displayErrorMessage?: boolean;
  disabled?: boolean;
  /** Cannot be pressed, but is not dimmed. */
  readOnly?: boolean;
  onRef?: Ref<View>;
}

const tick = (style: StyleProp<TextStyle>) => <Icon name="IconTick" width={12} height={12} style={style} />;

/** The box alone, for a row that is the control itself. */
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
  const message = displayErrorMessage ? errorText(errors) : '';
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
  // Links in a label are to be reached by themselves, so there the box alone is the control.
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
