/*
 * Draws a controlled group of radio rows and holds no selection state of its own. Each option gets
 * an id, which is compared with `selected` to decide whether it is ticked and whether its hidden
 * content appears. A press only reports the id through `onChange`, so the tick moves once the
 * parent passes a new `selected`.
 */
import type { ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { RadioButton } from '@/components/forms/radio-button';
import { Text } from '@/components/layout/text';
import styles from './styles';

export interface RadioOption {
  /** Defaults to the option's index. */
  id?: number | string | null;
  title?: ReactNode;
  /** Shown next to the title. */
  content?: ReactNode;
  /** Shown below the option while it is selected. */
  hiddenContent?: ReactNode;
  disabled?: boolean;
}

export interface RadioGroupProps extends ViewProps {
  options?: readonly RadioOption[];
  selected?: number | string | null;
  disabled?: boolean;
  onChange?: (id: number | string) => void;
}

/** Renders a list of radio buttons, one per row. */
export function RadioGroup({
  options = [],
  selected,
  disabled = false,
  onChange,
  ...props
}: RadioGroupProps) {
  return (
    <View role="radiogroup" {...props}>
      {options.map((option, index) => {
        // Serves as React key, as value for `onChange` and as the match for `selected`, so ids
        // must be unique. An option without an id at position 2 gets the number 2.
        const id = option.id || index;
        const { title, content, hiddenContent } = option;
        const isDisabled = disabled || option.disabled === true;
        // The comparison is strict: an option with the id '1' isn't selected by the number 1.
        const isSelected = id === selected;
        return (
          <View key={id} style={[styles().option, isDisabled && styles().disabled]}>
            <PressableView
              role="radio"
              aria-checked={isSelected}
              disabled={isDisabled}
              activeOpacity={0.5}
              style={styles().row}
              onPress={() => onChange?.(id)}
            >
              <View style={styles().content}>
                {typeof title === 'string' ? <Text style={styles().title}>{title}</Text> : title}
                {content}
              </View>
              <RadioButton selected={isSelected} />
            </PressableView>
            {isSelected && hiddenContent}
          </View>
        );
      })}
    </View>
  );
}
