import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, View, type ViewInstance } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { device } from '@/platform/device';
import { focusOption, useOptionKeys } from './option-keys';
import styles, { ROW } from './styles';

export interface Option {
  name?: ReactNode;
  disabled?: boolean;
  selected?: boolean;
}

export interface OptionListProps {
  options: readonly Option[];
  /** Called with the index of the chosen option. */
  onSelect: (index: number) => void;
}

/** Longer lists, such as quantities, get rows of fixed height and render only those near the viewport. */
const MOST_AT_ONCE = 200;
const AROUND = 20;

/** The options of a list dialog, opened at the chosen one. */
export function OptionList({ options, onSelect }: OptionListProps) {
  const scroll = useRef<ScrollViewInstance>(null);
  const keys = useOptionKeys();
  const chosen = Math.max(
    options.findIndex((option) => option.selected),
    0,
  );
  const [opened] = useState(chosen);
  const [middle, setMiddle] = useState(chosen);
  const isLong = options.length > MOST_AT_ONCE;
  const first = isLong ? Math.max(middle - AROUND, 0) : 0;
  const last = isLong ? Math.min(middle + 2 * AROUND, options.length) : options.length;

  return (
    <View role="radiogroup" style={styles().list} {...keys}>
      <ScrollView
        ref={scroll}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          const top = Math.floor(nativeEvent.contentOffset.y / ROW);
          if (isLong && Math.abs(top - middle) > AROUND / 2) setMiddle(top);
        }}
      >
        <View style={{ height: first * ROW }} />
        {options.slice(first, last).map((option, place) => {
          const index = first + place;
          return (
            <OptionRow
              key={index}
              option={option}
              isFirst={index === 0}
              isLong={isLong}
              isOpened={index === opened}
              onPress={() => onSelect(index)}
              onPlaced={(top) => scroll.current?.scrollTo({ y: top - 2 * ROW, animated: false })}
            />
          );
        })}
        <View style={{ height: (options.length - last) * ROW }} />
      </ScrollView>
    </View>
  );
}

interface OptionRowProps {
  option: Option;
  isFirst: boolean;
  isLong: boolean;
  /** The list opens at this row. */
  isOpened: boolean;
  onPress: () => void;
  onPlaced: (top: number) => void;
}

function OptionRow({ option, isFirst, isLong, isOpened, onPress, onPlaced }: OptionRowProps) {
  const { name, selected = false, disabled = false } = option;
  const isComposed = typeof name === 'object';
  const row = useRef<ViewInstance>(null);
  const isPlaced = useRef(!isOpened);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the list opens
  useEffect(() => {
    if (isOpened) focusOption(row.current);
  }, []);

  return (
    <PressableView
      ref={row}
      role="radio"
      aria-checked={selected}
      disabled={disabled}
      {...(device.os === 'web' && { tabIndex: isOpened ? 0 : -1 })}
      activeOpacity={0.5}
      style={[
        styles().row,
        isLong && styles().rowOfMany,
        isFirst && styles().rowFirst,
        disabled && (isComposed ? styles().disabledComposed : styles().disabled),
      ]}
      onPress={onPress}
      onLayout={({ nativeEvent }) => {
        if (!isPlaced.current) onPlaced(nativeEvent.layout.y);
        isPlaced.current = true;
      }}
    >
      {isComposed ? name : <Text style={styles().name}>{name}</Text>}
      {selected && <Icon name="IconTick" style={styles().tick} />}
    </PressableView>
  );
}
