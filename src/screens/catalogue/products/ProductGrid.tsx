import { createContext, use, useMemo } from 'react';
import { View } from 'react-native';
import { type CardLook, ProductCard, type ProductCardProps } from '@/components/catalogue/product-card';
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
  look: CardLook;
}

type Siblings = Pick<ProductSearch, 'getItemSiblings' | 'siblingsSkusLoading'>;

interface Cards extends Siblings {
  numberOfColumns: number;
  card: Partial<ProductCardProps>;
}

// Past the list: what changes in its cards and at its end would else have it lay out all rows anew.
const CardsContext = createContext<Cards | null>(null);
const SearchContext = createContext<ProductSearch | null>(null);

function Cell({ sku }: { sku: Sku }) {
  const { numberOfColumns, card, getItemSiblings, siblingsSkusLoading } = use(CardsContext)!;
  return (
    <View style={productGrid(numberOfColumns).cell}>
      <ProductCard
        sku={sku}
        siblingsSkus={getItemSiblings(sku)}
        priceLoading={siblingsSkusLoading.includes(sku.id)}
        {...card}
      />
    </View>
  );
}

const renderProduct = ({ item }: { item: Sku }) => <Cell sku={item} />;
const keyOf = ({ code, id }: Sku) => code ?? String(id);
const Separator = () => <View style={styles().separator} />;
const Footer = () => <PagedListFooter list={use(SearchContext)!} />;

export function ProductGrid({ search, numberOfColumns, enableSeparator, look, ...props }: ProductGridProps) {
  const { getItemSiblings, siblingsSkusLoading } = search;
  const card = JSON.stringify({ ...props, ...look });
  const cards = useMemo(
    () => ({ numberOfColumns, card: JSON.parse(card), getItemSiblings, siblingsSkusLoading }),
    [numberOfColumns, card, getItemSiblings, siblingsSkusLoading],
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
          ItemSeparatorComponent={enableSeparator ? Separator : null}
          ListFooterComponent={Footer}
        />
      </SearchContext>
    </CardsContext>
  );
}
