/*
 * Renders the options as a scrollable radio group with a tick on the selected one, and reports the
 * index of a pressed option. The parent decides whether to close and mounts the list anew for the
 * next opening.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, type StyleProp, View, type ViewInstance, type ViewStyle } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { focusOption, useOptionKeyHandlers } from '@/components/pickers/option-list';
import styles from './styles';

interface PopupProps {
  options: readonly string[];
  /** The index of the highlighted option, or -1 if there is none. */
  selectedIndex: number;
  onSelect: (index: number) => void;
  style?: StyleProp<ViewStyle>;
}

export function Popup({ options, selectedIndex, onSelect, style }: PopupProps) {
  // Points to the selected option. An index of -1 becomes 0, so the first option is used if none
  // is selected; with no options it stays null.
  const initialOptionRef = useRef<ViewInstance>(null);
  // Runs only on mount, so later changes of the selection do not move the focus.
  useEffect(() => focusOption(initialOptionRef.current), []);
  return (
    <View role="radiogroup" style={style} {...useOptionKeyHandlers()}>
      <ScrollView>
        {options.map((text, index) => {
          // Compares positions rather than texts, so only one of two options with the same text is
          // ticked.
          const isSelected = index === selectedIndex;
          return (
            <PressableView
              // biome-ignore lint/suspicious/noArrayIndexKey: two options may have the same text
              key={index}
              ref={index === Math.max(selectedIndex, 0) ? initialOptionRef : undefined}
              role="radio"
              aria-checked={isSelected}
              onPress={() => onSelect(index)}
              style={styles().row}
              activeStyle={styles().rowPressed}
            >
              <Text style={[styles().text, isSelected && styles().textSelected]}>{text}</Text>
              {isSelected && <Icon name="IconTick" style={styles().tick} />}
            </PressableView>
          );
        })}
      </ScrollView>
    </View>
  );
}
