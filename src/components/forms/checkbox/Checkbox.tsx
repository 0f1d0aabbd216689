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
  /** Whether the checkbox is ticked. All values except `true` count as unticked. */
  value?: unknown;
  /** Alias of `value`, which takes precedence. */
  selected?: unknown;
  onValueChange?: (ticked: boolean) => void;
  /** Alias of `onValueChange`, which takes precedence. */
  onChange?: (ticked: boolean) => void;
  label?: string | null;
  /** A custom label. Takes precedence over `htmlLabel` and `label`. */
  labelComponent?: ReactNode;
  /** An HTML label, which may contain links. Takes precedence over `label`. */
  htmlLabel?: HTMLViewProps | null;
  errors?: FieldErrors;
  displayErrorMessage?: boolean;
  disabled?: boolean;
  /** Ignores presses without dimming the checkbox, unlike `disabled`. */
  readOnly?: boolean;
  onRef?: Ref<ViewInstance>;
}

const renderTickIcon = (style: StyleProp<TextStyle>) => (
  <Icon name="IconTick" width={12} height={12} style={style} />
);

/** Renders the box without a label or a press handler, for rows that are pressable themselves. */
export function CheckboxMark({ ticked }: { ticked: boolean }) {
  const sheet = styles({ ticked, disabled: false, hasErrors: false });
  return <View style={sheet.box}>{ticked && renderTickIcon(sheet.tick)}</View>;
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
  const isTicked = value === true;
  const sheet = styles({ ticked: isTicked, disabled, hasErrors: Boolean(errors) });
  const errorMessage = displayErrorMessage ? getErrorText(errors) : '';
  const pressProps = {
    disabled: disabled || readOnly,
    onPress: () => onValueChange?.(!isTicked),
  };
  const checkboxProps = {
    role: 'checkbox',
    'aria-checked': isTicked,
    'aria-label': label || stripHtml(htmlLabel?.html),
    accessibilityHint: errorMessage || undefined,
  } as const;
  // If the label can contain links, expose only the box as the checkbox. Otherwise, screen readers would
  // treat the whole row as one element and couldn't reach the links.
  const hasRichLabel = Boolean(labelComponent || htmlLabel?.html);
  const tickIcon = isTicked && renderTickIcon(sheet.tick);

  return (
    <View style={sheet.container}>
      <PressableView
        ref={hasRichLabel ? undefined : onRef}
        activeOpacity={0.8}
        style={sheet.row}
        {...pressProps}
        {...(hasRichLabel ? { accessible: false, role: 'none', tabIndex: -1 } : checkboxProps)}
      >
        {hasRichLabel ? (
          <PressableView ref={onRef} style={sheet.box} {...pressProps} {...checkboxProps}>
            {tickIcon}
          </PressableView>
        ) : (
          <View style={sheet.box}>{tickIcon}</View>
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
      {errorMessage ? (
        <Text role="alert" style={sheet.error}>
          {errorMessage}
        </Text>
      ) : null}
    </View>
  );
}
