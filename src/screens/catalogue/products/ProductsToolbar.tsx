/*
 * Renders the sort and filter buttons, with a divider only if both are visible. The theme can
 * switch off either button, and the sort button also needs the shop to have sort options. If
 * neither button is left, the toolbar renders nothing.
 */
import { View } from 'react-native';
import { FilterButton, SortByButton } from '@/components/buttons/list-buttons';
import type { ProductsViewProps } from './ProductsView';
import styles from './styles';
import { getListOptions } from './theme-config';

type ProductsToolbarProps = Pick<
  ProductsViewProps,
  'hasSortOptions' | 'numFilters' | 'onToggleFilters' | 'onToggleSortBy'
>;

export function ProductsToolbar(props: ProductsToolbarProps) {
  const { enableSortBy, enableFilter } = getListOptions().toolbar;
  const hasSortButton = enableSortBy && props.hasSortOptions;
  if (!hasSortButton && !enableFilter) return null;
  return (
    <View style={styles().toolbar}>
      {hasSortButton && <SortByButton onPress={props.onToggleSortBy} />}
      {hasSortButton && enableFilter && <View style={styles().divider} />}
      {enableFilter && <FilterButton onPress={props.onToggleFilters} numFilters={props.numFilters} />}
    </View>
  );
}
