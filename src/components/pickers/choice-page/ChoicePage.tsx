import { memo, type ReactNode, useRef, useState } from 'react';
import { View } from 'react-native';
import { TouchableRow } from '@/components/buttons/touchable-row';
import { RadioButton } from '@/components/forms/radio-button';
import { useStableCallback } from '@/components/hooks/use-stable-callback';
import { FooterView } from '@/components/layout/footer-view';
import { List, type ListHandle } from '@/components/lists/list';
import { createChoiceKeyHandlers } from './choice-keys';
import styles from './styles';

export interface Choice {
  name: string;
  value?: string | null;
}

export interface ChoicePageProps {
  /** The label of the radio group for screen readers. */
  label: string;
  choices: readonly Choice[];
  selectedValue?: string | null;
  submitTitle: string;
  submitting: boolean;
  onSelect: (value: string) => void;
  onSubmit: () => void;
  /** Shown below the choices. */
  children?: ReactNode;
}

/**
 * A screen where the customer selects one of several values and confirms the selection. The list opens at the
 * selected value.
 */
export function ChoicePage({
  label,
  choices,
  selectedValue,
  submitTitle,
  submitting,
  onSelect,
  onSubmit,
  children,
}: ChoicePageProps) {
  const listRef = useRef<ListHandle<Choice>>(null);
  const keyHandlers = createChoiceKeyHandlers(listRef);
  const handleSelect = useStableCallback(onSelect);
  const selectedIndex = choices.findIndex(({ value }) => value === selectedValue);
  // Don't scroll to the first three choices, which are visible anyway, even on a phone in landscape mode.
  const needsScrolling = selectedIndex > 2;
  // Hide the list until it has scrolled to the selected choice, which takes a few frames.
  const [isListVisible, setListVisible] = useState(!needsScrolling);
  const scrollToSelectedChoice = () => {
    if (needsScrolling)
      void listRef.current?.scrollToIndex({ index: selectedIndex, viewPosition: 0.25, animated: false });
    setListVisible(true);
  };
  return (
    <View style={styles().page}>
      <View
        role="radiogroup"
        aria-label={label}
        style={[styles().list, !isListVisible && styles().hidden]}
        {...keyHandlers}
      >
        <List
          ref={listRef}
          data={choices}
          keyExtractor={({ value }) => value ?? ''}
          renderItem={({ item, index }) => (
            <ChoiceRow
              {...item}
              isSelected={item.value === selectedValue}
              position={index + 1}
              choiceCount={choices.length}
              onSelect={handleSelect}
            />
          )}
          onLoad={scrollToSelectedChoice}
          ListFooterComponent={<View>{children}</View>}
        />
      </View>
      <FooterView title={submitTitle} loading={submitting} onPress={onSubmit} />
    </View>
  );
}

interface ChoiceRowProps extends Choice {
  isSelected: boolean;
  /** The row's position in the list, starting at 1. */
  position: number;
  choiceCount: number;
  onSelect: (value: string) => void;
}

const ChoiceRow = memo(({ name, value, isSelected, position, choiceCount, onSelect }: ChoiceRowProps) => (
  <TouchableRow
    role="radio"
    aria-checked={isSelected}
    aria-posinset={position}
    aria-setsize={choiceCount}
    title={name}
    RowAccessoryComponent={<RadioButton selected={isSelected} />}
    onPress={() => onSelect(value ?? '')}
  />
));
