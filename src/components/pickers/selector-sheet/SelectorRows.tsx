/*
 * Renders selectable rows as a radio group, with separators between them. The group handles the
 * keys and finds the rows by their `radio` role, while one row is picked to receive the focus on
 * opening. Row presses are reported by index, and the tick follows the `selected` flags in `rows`.
 */
import { Fragment, useEffect, useRef } from 'react';
import { ScrollView, View, type ViewInstance } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { focusOption, useOptionKeyHandlers } from '@/components/pickers/option-list';
import type { SelectorRow } from '@/core/routes';
import { selectorSheetStyles } from './styles';

interface SelectorRowsProps {
  rows: readonly SelectorRow[];
  label?: string;
  onSelect: (index: number) => void;
}

/** Lists the options of a selector sheet, with a tick next to the selected option. */
export function SelectorRows({ rows, label, onSelect }: SelectorRowsProps) {
  const keyboardProps = useOptionKeyHandlers();
  const selectedIndex = rows.findIndex(({ selected }) => selected);
  // A selected row gets the focus even if it is disabled. Without one, the first enabled row does:
  // if row 0 is disabled and row 1 is not, the result is 1. If all rows are disabled or the list
  // is empty, it is -1 and matches no row.
  const initialFocusIndex = selectedIndex < 0 ? rows.findIndex(({ disabled }) => !disabled) : selectedIndex;
  return (
    <View role="radiogroup" aria-label={label} style={shrinkableStyle} {...keyboardProps}>
      <ScrollView>
        {rows.map((row, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the rows are never reordered
          <Fragment key={`selector-dialog-item-${index}`}>
            {index > 0 && <View style={selectorSheetStyles().separator} />}
            <Row row={row} hasInitialFocus={index === initialFocusIndex} onPress={() => onSelect(index)} />
          </Fragment>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * React Native views do not shrink by default. This lets the group give way when its parent has
 * less room, so that the rows scroll instead.
 */
const shrinkableStyle = { flexShrink: 1 };

interface RowProps {
  row: SelectorRow;
  /** Whether this row gets the keyboard focus when the sheet opens. */
  hasInitialFocus: boolean;
  onPress: () => void;
}

function Row({ row: { label, selected = false, disabled = false }, hasInitialFocus, onPress }: RowProps) {
  const sheet = selectorSheetStyles({ disabled });
  const rowRef = useRef<ViewInstance>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: move the focus only when the sheet opens
  useEffect(() => {
    // Runs once after mounting, when the ref is already set. Later selection changes therefore
    // don't pull the focus away from where the customer has moved it.
    if (hasInitialFocus) focusOption(rowRef.current);
  }, []);
  // Only the initial row can be reached with Tab. The others have a `tabIndex` of -1, which still
  // lets the arrow keys focus them from code.
  return (
    <PressableView
      ref={rowRef}
      tabIndex={hasInitialFocus ? 0 : -1}
      role="radio"
      aria-checked={selected}
      disabled={disabled}
      activeOpacity={0.2}
      onPress={onPress}
      style={sheet.row}
    >
      <Text limitsFontScale numberOfLines={1} style={sheet.text}>
        {label}
      </Text>
      {selected && <Icon name="IconTick" style={sheet.iconSelect} />}
    </PressableView>
  );
}
