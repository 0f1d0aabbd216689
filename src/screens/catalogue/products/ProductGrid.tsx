import { createContext, use, useMemo } from 'react';
import { View } from 'react-native';
import { type CardOptions, ProductCard, type ProductCardProps } from '@/components/catalogue/product-card';
import type { ProductSearch } from '@/components/catalogue/product-search';
import { productGridStyles } from '@/components/catalogue/products-loading';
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
  cardOptions: CardOptions;
}

type SiblingSkus = Pick<ProductSearch, 'getItemSiblings' | 'siblingsSkusLoading'>;

interface CardsContextValue extends SiblingSkus {
  numberOfColumns: number;
  enableSeparator: boolean;
  cardProps: Partial<ProductCardProps>;
}

// Pass these values to the cells through context. If they were props of the list, the list would lay out all
// rows again on every change.
const CardsContext = createContext<CardsContextValue | null>(null);
const SearchContext = createContext<ProductSearch | null>(null);

/**
 * Renders one cell's part of the separator line above a row. The list's own separators wouldn't align if the
 * cells in a row had different heights.
 */
function CellSeparator({ index, columns }: { index: number; columns: number }) {
  // Extend the separator into the padding between the cells, so that the parts in a row form one line.
  const gapMargin = -16 / columns;
  const margins = {
    marginLeft: index % columns ? gapMargin : 0,
    marginRight: (index + 1) % columns ? gapMargin : 0,
  };
  return index < columns ? null : <View style={[styles().separator, margins]} />;
}

function ProductCell({ sku, index }: { sku: Sku; index: number }) {
  const { numberOfColumns, enableSeparator, cardProps, getItemSiblings, siblingsSkusLoading } =
    use(CardsContext)!;
  return (
    <View style={productGridStyles(numberOfColumns).cell}>
      {enableSeparator && <CellSeparator index={index} columns={numberOfColumns} />}
      <ProductCard
        sku={sku}
        siblingsSkus={getItemSiblings(sku)}
        priceLoading={siblingsSkusLoading.includes(sku.id)}
        {...cardProps}
      />
    </View>
  );
}

const renderProduct = ({ item, index }: { item: Sku; index: number }) => (
  <ProductCell sku={item} index={index} />
);
const getSkuKey = ({ id }: Sku) => String(id);
const GridFooter = () => <PagedListFooter list={use(SearchContext)!} />;

export function ProductGrid({
  search,
  numberOfColumns,
  enableSeparator,
  cardOptions,
  ...props
}: ProductGridProps) {
  const { getItemSiblings, siblingsSkusLoading } = search;
  // Memoise the card props by content, because `cardOptions` is a new object on every render.
  const cardPropsJson = JSON.stringify({ ...props, ...cardOptions });
  const contextValue = useMemo(
    () => ({
      numberOfColumns,
      enableSeparator,
      cardProps: JSON.parse(cardPropsJson),
      getItemSiblings,
      siblingsSkusLoading,
    }),
    [numberOfColumns, enableSeparator, cardPropsJson, getItemSiblings, siblingsSkusLoading],
  );
  return (
    <CardsContext value={contextValue}>
      <SearchContext value={search}>
        <List
          data={search.items}
          numColumns={numberOfColumns}
          keyExtractor={getSkuKey}
          renderItem={renderProduct}
          contentContainerStyle={productGridStyles(numberOfColumns).list}
          onEndReached={search.onEndReached}
          onEndReachedThreshold={1}
          ListFooterComponent={GridFooter}
        />
      </SearchContext>
    </CardsContext>
  );
}
