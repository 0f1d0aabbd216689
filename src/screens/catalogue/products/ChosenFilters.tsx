/*
 * Renders a strip with a chip for the chosen sort order and one for each filter choice that can be
 * cleared. It keeps no state: a press calls a callback from the props, and the chips follow from
 * the filters that are passed in next. With neither a sort chip nor a choice, it renders nothing.
 */
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Strip } from '@/components/lists/strip';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import { clearableChoices } from '@/helpers/refined-filters';
import type { ProductsViewProps } from './ProductsView';
import styles from './styles';

type ChosenFiltersProps = Pick<
  ProductsViewProps,
  'refinedFilters' | 'defaultSorting' | 'onRemoveFilter' | 'onResetSorting' | 'onClearFilters'
>;

/** What the list is narrowed to and how it is sorted, each taken back by one press. */
export function ChosenFilters({
  refinedFilters,
  defaultSorting,
  onRemoveFilter,
  onResetSorting,
  onClearFilters,
}: ChosenFiltersProps) {
  const choices = clearableChoices(refinedFilters);
  const sorting = refinedFilters.sortBy?.[0];
  // The default order gets no chip, as there is nothing to reset. If the default is "recommended",
  // sorting by "newest" shows a chip. A sort order without a name is left out too, because its
  // chip would have no text.
  const isSorted = Boolean(sorting?.name) && sorting?.code !== defaultSorting?.code;
  if (!choices.length && !isSorted) return null;
  return (
    <Strip style={styles().chips} contentContainerStyle={styles().chipsContent}>
      {isSorted && <Chip name={sorting?.name} onPress={onResetSorting} />}
      {choices.map(({ type, choice }) => (
        <Chip
          key={`${type} ${choice.code}`}
          name={choice.name || choice.code}
          onPress={() => onRemoveFilter(type, choice)}
        />
      ))}
      {choices.length > 1 && (
        <PressableView role="button" onPress={onClearFilters} activeOpacity={0.5} style={styles().clearAll}>
          <Text style={styles().clearAllText}>{t('screens.productFilter.clearAll')}</Text>
        </PressableView>
      )}
    </Strip>
  );
}

/**
 * The label combines the action with the name, because the cross icon has no text for screen
 * readers.
 */
function Chip({ name, onPress }: { name?: string | null; onPress: () => void }) {
  return (
    <PressableView
      role="button"
      aria-label={`${t('screens.productFilter.clear')}: ${name}`}
      onPress={onPress}
      activeOpacity={0.5}
      style={styles().chip}
    >
      <Text numberOfLines={1} style={styles().chipText}>
        {name}
      </Text>
      <Icon name="IconCross" width={10} height={10} style={styles().chipIcon} />
    </PressableView>
  );
}
