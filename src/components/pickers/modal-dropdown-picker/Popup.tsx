import { useEffect, useRef } from 'react';
import { ScrollView, type StyleProp, View, type ViewInstance, type ViewStyle } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { focusOption, useOptionKeys } from '@/components/pickers/option-list';
import styles from './styles';

interface PopupProps {
  options: readonly string[];
  /** The index of the highlighted option, or -1. */
  chosen: number;
  onSelect: (index: number) => void;
  style?: StyleProp<ViewStyle>;
}

export function Popup({ options, chosen, onSelect, style }: PopupProps) {
  const first = useRef<ViewInstance>(null);
  useEffect(() => focusOption(first.current), []);
  return (
    <View role="radiogroup" style={style} {...useOptionKeys()}>
      <ScrollView>
        {options.map((text, index) => {
          const selected = index === chosen;
          return (
            <PressableView
              // biome-ignore lint/suspicious/noArrayIndexKey: two options may have the same text
              key={index}
              ref={index === Math.max(chosen, 0) ? first : undefined}
              role="radio"
              aria-checked={selected}
              onPress={() => onSelect(index)}
              style={styles().row}
              activeStyle={styles().rowPressed}
            >
              <Text style={[styles().text, selected && styles().textSelected]}>{text}</Text>
              {selected && <Icon name="IconTick" style={styles().tick} />}
            </PressableView>
          );
        })}
      </ScrollView>
    </View>
  );
}
