import { useState } from 'react';
import { ActivityIndicator, ScrollView, View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Dot } from '@/components/feedback/dot';
import { RadioButton } from '@/components/forms/radio-button';
import { FooterView } from '@/components/layout/footer-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { BottomSheet } from '@/components/overlays/bottom-sheet';
import { useOptionKeys } from '@/components/pickers/option-list';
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
  /** The list is being loaded in the order that was just chosen. */
  loading?: boolean;
  onFilterPress?: () => void;
  enableFilters?: boolean;
  /** The active filters; unless empty, the filter button shows a dot. */
  filterValue?: unknown;
}

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** The bar above a list, with the sort order, its sheet and the filter button. */
export function ListToolbar<Value>({
  sortByOptions = [],
  sortByValue,
  onSortByChange,
  loading = false,
  onFilterPress,
  enableFilters = true,
  filterValue,
}: ListToolbarProps<Value>) {
  const keys = useOptionKeys();
  const [isOpen, setOpen] = useState(false);
  const [pending, setPending] = useState(sortByValue);
  const isChosen = (option: SortOption<Value>, value?: Value) => isSame(option.value ?? '///', value);
  const current = sortByOptions.find(({ value }) => isSame(value, sortByValue));

  const open = () => {
    setPending(sortByValue);
    setOpen(true);
  };
  const apply = () => {
    setOpen(false);
    if (!isSame(pending, sortByValue)) onSortByChange?.(pending as Value);
  };

  return (
    <View style={styles().bar}>
      <PressableView
        role="button"
        aria-haspopup="dialog"
        onPress={open}
        activeOpacity={0.5}
        hitSlop={16}
        style={styles().sort}
      >
        <Text limitsFontScale numberOfLines={1} style={styles().sortText}>
          {t('ui.listToolbar.sortBy', { value: current?.name ?? '' })}
        </Text>
        {loading ? (
          <ActivityIndicator size="small" accessibilityLabel={t('ui.accessibility.loading')} />
        ) : (
          <Icon name="IconDropdown" style={styles().dropdown} />
        )}
      </PressableView>
      {onFilterPress && enableFilters && (
        <PressableView
          role="button"
          aria-label={t('ui.filterButton.text')}
          onPress={onFilterPress}
          hitSlop={16}
          style={styles().filter}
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
        <ScrollView role="radiogroup" style={styles().list} {...keys}>
          {sortByOptions.map((option, index) => (
            <PressableView
              key={keyExtractor(option, index)}
              role="radio"
              aria-checked={isChosen(option, pending)}
              onPress={() => setPending(option.value)}
              activeOpacity={0.5}
              style={styles().row}
            >
              <Text style={styles().name}>{option.name}</Text>
              <RadioButton selected={isChosen(option, pending)} />
            </PressableView>
          ))}
        </ScrollView>
        <FooterView
          title={t('ui.listToolbar.sortByBottomSheet.button.apply')}
          disabled={isSame(pending, sortByValue)}
          onPress={apply}
        />
      </BottomSheet>
    </View>
  );
}
