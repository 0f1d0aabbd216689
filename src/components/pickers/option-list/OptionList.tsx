import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, View, type ViewInstance } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { device } from '@/platform/device';
import { focusOption, useOptionKeyHandlers } from './option-keys';
import styles, { ROW_HEIGHT } from './styles';

export interface Option {
  name?: ReactNode;
  disabled?: boolean;
  selected?: boolean;
}

export interface OptionListProps {
  options: readonly Option[];
  /** Called with the index of the selected option. */
  onSelect: (index: number) => void;
}

/**
 * Lists with more options than this, such as quantities, are virtualised: their rows have a fixed height, and
 * only the rows near the viewport are rendered.
 */
const VIRTUALISATION_THRESHOLD = 200;
const OVERSCAN_ROWS = 20;

/** Lists the options of a dialog, and scrolls to the selected option when the dialog opens. */
export function OptionList({ options, onSelect }: OptionListProps) {
  const scrollViewRef = useRef<ScrollViewInstance>(null);
  const keyHandlers = useOptionKeyHandlers();
  const selectedIndex = Math.max(
    options.findIndex((option) => option.selected),
    0,
  );
  const [initialIndex] = useState(selectedIndex);
  const [topIndex, setTopIndex] = useState(selectedIndex);
  const isVirtualised = options.length > VIRTUALISATION_THRESHOLD;
  const startIndex = isVirtualised ? Math.max(topIndex - OVERSCAN_ROWS, 0) : 0;
  const endIndex = isVirtualised ? Math.min(topIndex + 2 * OVERSCAN_ROWS, options.length) : options.length;

  return (
    <View role="radiogroup" style={styles().list} {...keyHandlers}>
      <ScrollView
        ref={scrollViewRef}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          const top = Math.floor(nativeEvent.contentOffset.y / ROW_HEIGHT);
          if (isVirtualised && Math.abs(top - topIndex) > OVERSCAN_ROWS / 2) setTopIndex(top);
        }}
      >
        <View style={{ height: startIndex * ROW_HEIGHT }} />
        {options.slice(startIndex, endIndex).map((option, offset) => {
          const index = startIndex + offset;
          return (
            <OptionRow
              key={index}
              option={option}
              isFirst={index === 0}
              hasFixedHeight={isVirtualised}
              isInitial={index === initialIndex}
              onPress={() => onSelect(index)}
              onInitialLayout={(top) =>
                scrollViewRef.current?.scrollTo({ y: top - 2 * ROW_HEIGHT, animated: false })
              }
            />
          );
        })}
        <View style={{ height: (options.length - endIndex) * ROW_HEIGHT }} />
      </ScrollView>
    </View>
  );
}

interface OptionRowProps {
  option: Option;
  isFirst: boolean;
  hasFixedHeight: boolean;
  /** Whether the list scrolls to this row when it opens. */
  isInitial: boolean;
  onPress: () => void;
  onInitialLayout: (top: number) => void;
}

function OptionRow({ option, isFirst, hasFixedHeight, isInitial, onPress, onInitialLayout }: OptionRowProps) {
  const { name, selected = false, disabled = false } = option;
  const hasCustomLabel = typeof name === 'object';
  const rowRef = useRef<ViewInstance>(null);
  // True once the initial row has reported its layout. For other rows, this starts as `true`, because their
  // layout is not needed.
  const hasReportedLayoutRef = useRef(!isInitial);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the list opens
  useEffect(() => {
    if (isInitial) focusOption(rowRef.current);
  }, []);

  return (
    <PressableView
      ref={rowRef}
      role="radio"
      aria-checked={selected}
      disabled={disabled}
      {...(device.os === 'web' && { tabIndex: isInitial ? 0 : -1 })}
      activeOpacity={0.5}
      style={[
        styles().row,
        hasFixedHeight && styles().fixedHeightRow,
        isFirst && styles().firstRow,
        disabled && (hasCustomLabel ? styles().disabledCustomLabel : styles().disabled),
      ]}
      onPress={onPress}
      onLayout={({ nativeEvent }) => {
        if (!hasReportedLayoutRef.current) onInitialLayout(nativeEvent.layout.y);
        hasReportedLayoutRef.current = true;
      }}
    >
      {hasCustomLabel ? name : <Text style={styles().name}>{name}</Text>}
      {selected && <Icon name="IconTick" style={styles().tick} />}
    </PressableView>
  );
}
