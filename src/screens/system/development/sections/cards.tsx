/*
 * Shows product cards, prices and paged product lists with data from the shop API. The section
 * first loads the system settings and currencies into the store and displays a placeholder until
 * that attempt ends. After that, ProductCases fetches a fixed set of products and renders them in
 * special situations, while ProductList pages through the general catalogue in the layout chosen
 * by the buttons. The rank buttons write to the same store, so that prices can be compared between
 * membership ranks.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { fetchCurrenciesAll, fetchProducts, fetchProductsByProductCode, fetchSystemSettings } from '@/api';
import { getAllDataInParallel } from '@/api/create-fetch-all';
import { Button } from '@/components/buttons/button';
import { type CardOptions, ProductCard } from '@/components/catalogue/product-card';
import { ProductPrice } from '@/components/catalogue/product-price';
import { ProductsLoadingView, productGridStyles } from '@/components/catalogue/products-loading';
import { FailureView } from '@/components/feedback/failure-view';
import { List } from '@/components/lists/list';
import { PagedListFooter, usePagedList } from '@/components/lists/paged-list';
import { USER_LOYALTY_INFORMATION_CHANGED } from '@/core/action-types';
import { fetchCurrenciesAction } from '@/core/actions';
import type { Sku } from '@/core/records';
import { useAppDispatch } from '@/core/store';
import { fetchSystemSettingsAction } from '@/services/actions';
import { Sample } from '../Sample';

/**
 * Shared by the one-column list, two of the card variants, the quick-add sample and a loading
 * view, so an edit here changes them together.
 */
const LEFT_IMAGE_OPTIONS: CardOptions = {
  thumbnailPosition: 'left',
  contentTextAlign: 'left',
  contentSequence: ['customLabels', 'title', 'details', 'price'],
};

/**
 * The keys serve as button titles and as the values of the selectedLayout state. 'Two columns' is
 * that state's initial value, so renaming it here requires the same change in CardsSection, where
 * the lookup asserts that an entry exists.
 */
const LIST_LAYOUTS: Record<string, { columns: number; cardOptions: CardOptions }> = {
  'Two columns': { columns: 2, cardOptions: { contentTextSize: 16 } },
  'One column': { columns: 1, cardOptions: LEFT_IMAGE_OPTIONS },
  'Three columns': { columns: 3, cardOptions: { contentSequence: ['title', 'price'], contentTextSize: 12 } },
};

/**
 * Options for cards that show the coat product. Properties after a spread override it: 'Image on
 * the right' keeps the text alignment and content order of LEFT_IMAGE_OPTIONS but replaces its
 * thumbnail position. Setting thumbnailNoImageApproach has a second effect, because ProductCases
 * then also strips the images from the product.
 */
const CARD_VARIANTS: Record<string, CardOptions> = {
  'Image on the right': {
    ...LEFT_IMAGE_OPTIONS,
    thumbnailPosition: 'right',
    favouriteButtonPosition: 'bottom|left',
  },
  'Image at the bottom, centred heart': {
    thumbnailPosition: 'bottom',
    thumbnailRoundedCorners: 0,
    favouriteButtonPosition: 'top-center',
    favouriteButtonPositionOffset: 10,
    contentSequence: ['title', 'swatches', 'variantsName', 'price'],
  },
  'No image': { ...LEFT_IMAGE_OPTIONS, thumbnailNoImageApproach: 'hidden' },
};

/**
 * Sample products that cover special cases. If `withSkus` is set, the card receives all of the product's SKUs
 * and shows their lowest price.
 */
const PRODUCT_CASES: [name: string, code: string, withSkus?: boolean][] = [
  ['From 12.90 and 12.10', 'SOCK-01', true],
  ['Discounted by 0.40', 'SOCK-01'],
  ['Two-line title, two labels, discounted', 'COAT-01'],
  ['Member price on a later SKU only', 'SHIRT-01', true],
  ['Sold in bundles, without its own price', 'BOX-01', true],
  ['Points only', 'BAG-01'],
  ['Stock 0', 'VASE-01'],
  ['Stock null, no colours', 'NOODLE-01'],
  ['Colours #FFFFFF and NO_HEX', 'TEE-01'],
  ['Missing image', 'SCARF-01'],
  ['A long title', 'BLANKET-28'],
];

/**
 * Returns false until both requests have settled, then true.
 */
function useLoadShopData() {
  const dispatch = useAppDispatch();
  const [isLoaded, setLoaded] = useState(false);
  // The dispatch function is the sole dependency, so the requests run on mount and are not
  // repeated when the section renders again.
  useEffect(() => {
    const settingsRequest = getAllDataInParallel({ key: 'systemSettings', fn: fetchSystemSettings });
    Promise.all([settingsRequest, fetchCurrenciesAll()])
      .then(([{ systemSettings }, { currencies }]) => {
        // Both dispatches happen before the flag is set, so on success the cards mount with
        // settings and currencies already in the store.
        dispatch(fetchSystemSettingsAction({ systemSettings }));
        dispatch(fetchCurrenciesAction({ currencies }));
      })
      .finally(() => setLoaded(true));
  }, [dispatch]);
  // The flag is set in finally, so it says that loading has ended, not that it succeeded. After a
  // failed request the section still renders, without the two dispatches.
  return isLoaded;
}

/**
 * Renders one of three views by list status: a failure with a retry, a loading view in the same
 * column layout, or the list itself.
 */
function ProductList({ columns, cardOptions }: { columns: number; cardOptions: CardOptions }) {
  const productList = usePagedList('skus', (scope) => fetchProducts({}, scope));
  const gridStyles = productGridStyles(columns);
  // Failure is tested first because the next check treats every status other than 'ready' as
  // loading and would hide it.
  if (productList.status === 'failed')
    return <FailureView failure={productList.failure} onRetry={productList.refresh} />;
  if (productList.status !== 'ready')
    return <ProductsLoadingView numberOfColumns={columns} {...cardOptions} />;
  return (
    <List
      data={productList.items}
      numColumns={columns}
      contentContainerStyle={gridStyles.list}
      renderItem={({ item }) => (
        <View style={gridStyles.cell}>
          <ProductCard sku={item} {...cardOptions} />
        </View>
      )}
      refreshing={productList.refreshing}
      onRefresh={productList.refresh}
      onEndReached={productList.onEndReached}
      ListFooterComponent={<PagedListFooter list={productList} />}
    />
  );
}

/**
 * Fetches the sample products once on mount and looks them up by code for each card. Until the
 * responses arrive, or if a code is not found, a card receives undefined as its sku.
 */
function ProductCases() {
  const [products, setProducts] = useState<Sku[]>([]);
  const [skus, setSkus] = useState<Sku[]>([]);
  useEffect(() => {
    // SOCK-01 occurs twice in the table, so the code list contains it twice as well, and the cards
    // below use the case name as their key instead of the code.
    const productCodes = PRODUCT_CASES.map(([, code]) => code);
    // The page size of 50 leaves room for more than one SKU per product: the table has 11 entries
    // with 10 distinct codes.
    fetchProducts({ filters: { productCodeEq: productCodes, pageSize: 50 } }).then((page) =>
      setProducts(page.skus),
    );
    // Runs independently of the request above and supplies the sibling SKUs. Cases without
    // withSkus pass undefined instead of a filtered array.
    fetchProductsByProductCode({ code: productCodes, schemaType: 'siblingsPrice' }).then((page) =>
      setSkus(page.skus),
    );
  }, []);
  const gridStyles = productGridStyles(2);
  // Takes the first coat SKU in the response. It is undefined before the products load, and the
  // variant cards below depend on it.
  const coat = products.find(({ product }) => product?.code === 'COAT-01');
  // Separates the two image properties so that the rest can replace the coat's colour option in
  // the 'No image' card. The fallback keeps the destructuring valid while there is no coat or it
  // has no colour option.
  const { images, defaultImage, ...colorOptionWithoutImages } = coat?.colorOption ?? { id: 0 };
  return (
    <View style={[gridStyles.list, { flexDirection: 'row', flexWrap: 'wrap' }]}>
      {PRODUCT_CASES.map(([name, code, withSkus]) => (
        <View key={name} style={[gridStyles.cell, gridStyles.column]}>
          <Sample name={name}>
            <ProductCard
              sku={products.find(({ product }) => product?.code === code)}
              siblingsSkus={withSkus ? skus.filter(({ product }) => product?.code === code) : undefined}
              soldOutOverrideAllLabels={false}
            />
          </Sample>
        </View>
      ))}
      {Object.entries(CARD_VARIANTS).map(([name, cardOptions]) => (
        <View key={name} style={[gridStyles.cell, { width: '100%' }]}>
          <Sample name={name}>
            <ProductCard
              {...cardOptions}
              sku={
                cardOptions.thumbnailNoImageApproach && coat
                  ? { ...coat, colorOption: colorOptionWithoutImages }
                  : coat
              }
            />
          </Sample>
        </View>
      ))}
      <View style={[gridStyles.cell, { width: '100%' }]}>
        <Sample name="Quick add: opens a bottom sheet">
          <ProductCard {...LEFT_IMAGE_OPTIONS} sku={coat} useQuickAdd />
        </Sample>
      </View>
    </View>
  );
}

/**
 * The position in this array is sent as the rank id, so 'base' gets 0 and 'silver' gets 1.
 * Reordering the codes changes the ids.
 */
const RANK_CODES = ['base', 'silver'];

export function CardsSection() {
  const dispatch = useAppDispatch();
  const isLoaded = useLoadShopData();
  const [selectedLayout, setSelectedLayout] = useState('Two columns');
  // The assertion holds because the state starts with a key of LIST_LAYOUTS and is later set from
  // Object.keys of the same table.
  const { columns, cardOptions } = LIST_LAYOUTS[selectedLayout]!;
  const buttonRowStyle = { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } as const;
  // This return has to stay below the hooks, since React requires them to run in the same order on
  // each render.
  if (!isLoaded) return <ProductsLoadingView numberOfColumns={2} />;
  // ProductList is keyed by the selected layout, so choosing another one remounts it and its paged
  // list starts afresh instead of carrying over items and column count.
  return (
    <>
      <Sample name="Show the prices for a membership rank" style={buttonRowStyle}>
        {RANK_CODES.map((code, id) => (
          <Button
            key={code}
            pill
            outlined
            title={code}
            onPress={() =>
              dispatch({
                type: USER_LOYALTY_INFORMATION_CHANGED,
                loyaltyInformation: { currentCustomerRank: { id, code } },
              })
            }
          />
        ))}
      </Sample>
      <View style={{ marginHorizontal: -16 }}>
        <ProductCases />
      </View>
      <Sample name="ProductPrice" style={{ gap: 4 }}>
        <ProductPrice price="120.0" />
        <ProductPrice price="120.0" discountPrice="99.0" productQty={2} />
      </Sample>
      <Sample name="usePagedList" style={buttonRowStyle}>
        {Object.keys(LIST_LAYOUTS).map((name) => (
          <Button
            key={name}
            pill
            outlined={name !== selectedLayout}
            title={name}
            onPress={() => setSelectedLayout(name)}
          />
        ))}
      </Sample>
      <View style={{ height: 720, marginHorizontal: -16 }}>
        <ProductList key={selectedLayout} columns={columns} cardOptions={cardOptions} />
      </View>
      <Sample name="ProductsLoadingView" style={{ marginHorizontal: -16 }}>
        <ProductsLoadingView numberOfColumns={2} totalItemCount={2} />
        <ProductsLoadingView {...LEFT_IMAGE_OPTIONS} totalItemCount={2} />
      </Sample>
    </>
  );
}
