import { Fragment, useEffect, useRef } from 'react';
import { ScrollView, View, type ViewInstance } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { focusOption, useOptionKeys } from '@/components/pickers/option-list';
import type { SelectorRow } from '@/core/routes';
import { selectorSheetStyles } from './styles';

interface SelectorRowsProps {
  rows: readonly SelectorRow[];
  label?: string;
  onSelect: (index: number) => void;
}

/** The choices of a selector sheet, the chosen one with a tick. */
export function SelectorRows({ rows, label, onSelect }: SelectorRowsProps) {
  const keys = useOptionKeys();
  const chosen = rows.findIndex(({ selected }) => selected);
  const first = chosen < 0 ? rows.findIndex(({ disabled }) => !disabled) : chosen;
  return (
    <View role="radiogroup" aria-label={label} style={shrinking} {...keys}>
      <ScrollView>
        {rows.map((row, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the rows keep their places
          <Fragment key={`selector-dialog-item-${index}`}>
            {index > 0 && <View style={selectorSheetStyles().separator} />}
            <Row row={row} isFirst={index === first} onPress={() => onSelect(index)} />
          </Fragment>
        ))}
      </ScrollView>
    </View>
  );
}

const shrinking = { flexShrink: 1 };

interface RowProps {
  row: SelectorRow;
  /** This row gets the initial keyboard focus. */
  isFirst: boolean;
  onPress: () => void;
}

function Row({ row: { label, selected = false, disabled = false }, isFirst, onPress }: RowProps) {
  const styles = selectorSheetStyles({ disabled });
  const row = useRef<ViewInstance>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the sheet opens
  useEffect(() => {
    if (isFirst) focusOption(row.current);
  }, []);
  return (
    <PressableView
      ref={row}
      tabIndex={isFirst ? 0 : -1}
      role="radio"
      aria-checked={selected}
      disabled={disabled}
      activeOpacity={0.2}
      onPress={onPress}
      style={styles.row}
    >
      <Text limitsFontScale numberOfLines={1} style={styles.text}>
        {label}
      </Text>
      {selected && <Icon name="IconTick" style={styles.iconSelect} />}
    </PressableView>
  );
}
