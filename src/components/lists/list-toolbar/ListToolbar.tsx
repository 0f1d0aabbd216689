/*
 * Shows the current sort order and an optional filter button, and lets customers pick another
 * order in a bottom sheet. The parent owns the order through `sortByValue`, and this component
 * holds only a draft of it. Opening the sheet copies the order into the draft, pressing a row
 * changes the draft, and Apply reports it. The label follows the prop, so it changes once the
 * parent passes the new value back.
 */
import { useState } from 'react';
import { ActivityIndicator, ScrollView, View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Dot } from '@/components/feedback/dot';
import { RadioButton } from '@/components/forms/radio-button';
import { FooterView } from '@/components/layout/footer-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { BottomSheet } from '@/components/overlays/bottom-sheet';
import { useOptionKeyHandlers } from '@/components/pickers/option-list';
import { isEmpty } from '@/core/json';
import { t } from '@/core/locale';
import { keyExtractor } from '@/helpers/lists';
import styles from './styles';

export interface SortOption<Value> {
  name: string;
  value?: Value;
}

export interface ListToolbarProps<Value> {
  sortByOptions?: readonly SortOption<Value>[];
  sortByValue?: Value;
  onSortByChange?: (value: Value) => void;
  /** Whether the list is reloading with a new sort order. */
  loading?: boolean;
  /**
   * Without this handler there is no filter button, even if `enableFilters` is true.
   */
  onFilterPress?: () => void;
  enableFilters?: boolean;
  /** The active filters. The filter button shows a dot unless this is empty. */
  filterValue?: unknown;
}

/**
 * Compares by JSON text, so two separate `['new']` arrays are equal although they are different
 * objects. Key order counts: `{a: 1, b: 2}` and `{b: 2, a: 1}` differ.
 */
const isEqual = (value: unknown, other: unknown) => JSON.stringify(value) === JSON.stringify(other);

/** The bar above a list, with a sort menu and a filter button. */
export function ListToolbar<Value>({
  sortByOptions = [],
  sortByValue,
  onSortByChange,
  loading = false,
  onFilterPress,
  enableFilters = true,
  filterValue,
}: ListToolbarProps<Value>) {
  const keyboardProps = useOptionKeyHandlers();
  const [isOpen, setOpen] = useState(false);
  // The draft. `useState` reads `sortByValue` only on the first render, so later changes of the
  // prop reach the draft through `openSheet`.
  const [selectedValue, setSelectedValue] = useState(sortByValue);
  // '///' matches no value, so an option without a value is never marked as selected.
  const isSelected = (option: SortOption<Value>, value?: Value) => isEqual(option.value ?? '///', value);
  // Compares the raw values, without the '///' fallback. If `sortByValue` is undefined, the first
  // option without a value therefore supplies the label. If nothing matches, the label gets an
  // empty name.
  const currentOption = sortByOptions.find(({ value }) => isEqual(value, sortByValue));

  const openSheet = () => {
    // Closing the sheet without Apply leaves the draft as it was, so it has to be overwritten here
    // before the sheet is shown again.
    setSelectedValue(sortByValue);
    setOpen(true);
  };
  const applySelection = () => {
    setOpen(false);
    // Apply is disabled under the same condition, so the parent hears only about real changes.
    // With `['new']` current and `['name']` drafted, it receives `['name']`.
    if (!isEqual(selectedValue, sortByValue)) onSortByChange?.(selectedValue as Value);
  };

  return (
    <View style={styles().bar}>
      <PressableView
        role="button"
        aria-haspopup="dialog"
        onPress={openSheet}
        activeOpacity={0.5}
        hitSlop={16}
        style={styles().sortButton}
      >
        <Text limitsFontScale numberOfLines={1} style={styles().sortText}>
          {t('ui.listToolbar.sortBy', { value: currentOption?.name ?? '' })}
        </Text>
        {loading ? (
          <ActivityIndicator size="small" accessibilityLabel={t('ui.accessibility.loading')} />
        ) : (
          <Icon name="IconDropdown" style={styles().dropdownIcon} />
        )}
      </PressableView>
      {onFilterPress && enableFilters && (
        <PressableView
          role="button"
          aria-label={t('ui.filterButton.text')}
          onPress={onFilterPress}
          hitSlop={16}
          style={styles().filterButton}
        >
          <Icon name="IconSettings" style={styles().filterIcon} />
          <Dot count={isEmpty(filterValue) ? 0 : 1} style={styles().dot} />
        </PressableView>
      )}
      <BottomSheet
        visible={isOpen}
        title={t('ui.listToolbar.sortByBottomSheet.title')}
        onRequestClose={() => setOpen(false)}
      >
        <ScrollView role="radiogroup" style={styles().optionList} {...keyboardProps}>
          {sortByOptions.map((option, index) => (
            <PressableView
              key={keyExtractor(option, index)}
              role="radio"
              aria-checked={isSelected(option, selectedValue)}
              onPress={() => setSelectedValue(option.value)}
              activeOpacity={0.5}
              style={styles().optionRow}
            >
              <Text style={styles().optionName}>{option.name}</Text>
              <RadioButton selected={isSelected(option, selectedValue)} />
            </PressableView>
          ))}
        </ScrollView>
        <FooterView
          title={t('ui.listToolbar.sortByBottomSheet.button.apply')}
          disabled={isEqual(selectedValue, sortByValue)}
          onPress={applySelection}
        />
      </BottomSheet>
    </View>
  );
}
