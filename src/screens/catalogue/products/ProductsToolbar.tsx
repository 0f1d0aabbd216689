import { View } from 'react-native';
import { FilterButton, SortByButton } from '@/components/buttons/list-buttons';
import type { ProductsViewProps } from './ProductsView';
import styles from './styles';
import { getListOptions } from './theme-config';

type ProductsToolbarProps = Pick<ProductsViewProps, 'numFilters' | 'onToggleFilters' | 'onToggleSortBy'>;

export function ProductsToolbar({ numFilters, onToggleFilters, onToggleSortBy }: ProductsToolbarProps) {
  const { enableSortBy, enableFilter } = getListOptions().toolbar;
  if (!enableSortBy && !enableFilter) return null;
  return (
    <View style={styles().toolbar}>
      {enableSortBy && <SortByButton onPress={onToggleSortBy} />}
      {enableFilter && (
        <>
          <View style={styles().divider} />
          <FilterButton onPress={onToggleFilters} numFilters={numFilters} />
        </>
      )}
    </View>
  );
}
