import { createContext, use, useMemo } from 'react';
import { View } from 'react-native';
import { type CardOptions, ProductCard, type ProductCardProps } from '@/components/catalogue/product-card';
import type { ProductSearch } from '@/components/catalogue/product-search';
import { productGrid } from '@/components/catalogue/products-loading';
import { List } from '@/components/lists/list';
import { PagedListFooter } from '@/components/lists/paged-list';
import type { Sku } from '@/core/records';
import styles from './styles';

interface ProductGridProps {
  search: ProductSearch;
  numberOfColumns: number;
  enableSeparator: boolean;
  useQuickAdd: boolean;
  soldOutOverrideAllLabels: boolean;
  look: CardOptions;
}

type Siblings = Pick<ProductSearch, 'getItemSiblings' | 'siblingsSkusLoading'>;

interface Cards extends Siblings {
  numberOfColumns: number;
  enableSeparator: boolean;
  card: Partial<ProductCardProps>;
}

// Passed by context, because a changed prop would make the list lay out all its rows again.
const CardsContext = createContext<Cards | null>(null);
const SearchContext = createContext<ProductSearch | null>(null);

/** Each cell renders its part of the line above its row; the list's separators would not line up under cells of unequal height. */
function Separator({ index, columns }: { index: number; columns: number }) {
  const gap = -16 / columns;
  const reach = { marginLeft: index % columns ? gap : 0, marginRight: (index + 1) % columns ? gap : 0 };
  return index < columns ? null : <View style={[styles().separator, reach]} />;
}

function Cell({ sku, index }: { sku: Sku; index: number }) {
  const { numberOfColumns, enableSeparator, card, getItemSiblings, siblingsSkusLoading } = use(CardsContext)!;
  return (
    <View style={productGrid(numberOfColumns).cell}>
      {enableSeparator && <Separator index={index} columns={numberOfColumns} />}
      <ProductCard
        sku={sku}
        siblingsSkus={getItemSiblings(sku)}
        priceLoading={siblingsSkusLoading.includes(sku.id)}
        {...card}
      />
    </View>
  );
}

const renderProduct = ({ item, index }: { item: Sku; index: number }) => <Cell sku={item} index={index} />;
const keyOf = ({ id }: Sku) => String(id);
const Footer = () => <PagedListFooter list={use(SearchContext)!} />;

export function ProductGrid({ search, numberOfColumns, enableSeparator, look, ...props }: ProductGridProps) {
  const { getItemSiblings, siblingsSkusLoading } = search;
  const card = JSON.stringify({ ...props, ...look });
  const cards = useMemo(
    () => ({
      numberOfColumns,
      enableSeparator,
      card: JSON.parse(card),
      getItemSiblings,
      siblingsSkusLoading,
    }),
    [numberOfColumns, enableSeparator, card, getItemSiblings, siblingsSkusLoading],
  );
  return (
    <CardsContext value={cards}>
      <SearchContext value={search}>
        <List
          data={search.items}
          numColumns={numberOfColumns}
          keyExtractor={keyOf}
          renderItem={renderProduct}
          contentContainerStyle={productGrid(numberOfColumns).list}
          onEndReached={search.onEndReached}
          onEndReachedThreshold={1}
          ListFooterComponent={Footer}
        />
      </SearchContext>
    </CardsContext>
  );
}
