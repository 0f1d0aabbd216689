import { View } from 'react-native';
import { List } from '@/components/list';
import { PagedListFooter } from '@/components/paged-list';
import { type CardLook, ProductCard } from '@/components/product-card';
import type { ProductSearch } from '@/components/product-search';
import { productGrid } from '@/components/products-loading';
import type { Sku } from '@/core/records';
import styles from './styles';

interface ProductGridProps {
  search: ProductSearch;
  numberOfColumns: number;
  enableSeparator: boolean;
  useQuickAdd: boolean;
  soldOutOverrideAllLabels: boolean;
  look: CardLook;
}

const keyOf = ({ code, id }: Sku) => code ?? String(id);

const Separator = () => <View style={styles().separator} />;

export function ProductGrid({ search, numberOfColumns, enableSeparator, look, ...card }: ProductGridProps) {
  const { getItemSiblings, siblingsSkusLoading } = search;
  const grid = productGrid(numberOfColumns);
  const renderProduct = ({ item }: { item: Sku }) => (
    <View style={grid.cell}>
      <ProductCard
        sku={item}
        siblingsSkus={getItemSiblings(item)}
        priceLoading={siblingsSkusLoading.includes(item.id)}
        {...card}
        {...look}
      />
    </View>
  );
  return (
    <List
      data={search.items}
      numColumns={numberOfColumns}
      keyExtractor={keyOf}
      renderItem={renderProduct}
      contentContainerStyle={grid.list}
      onEndReached={search.onEndReached}
      onEndReachedThreshold={1}
      ItemSeparatorComponent={enableSeparator ? Separator : null}
      ListFooterComponent={<PagedListFooter list={search} />}
    />
  );
}
