import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { fetchCurrenciesAll, fetchProducts, fetchProductsByProductCode, fetchSystemSettings } from '@/api';
import { getAllDataInParallel } from '@/api/create-fetch-all';
import { Button } from '@/components/buttons/button';
import { type CardOptions, ProductCard } from '@/components/catalogue/product-card';
import { ProductPrice } from '@/components/catalogue/product-price';
import { ProductsLoadingView, productGrid } from '@/components/catalogue/products-loading';
import { FailureView } from '@/components/feedback/failure-view';
import { List } from '@/components/lists/list';
import { PagedListFooter, usePagedList } from '@/components/lists/paged-list';
import { USER_LOYALTY_INFORMATION_CHANGED } from '@/core/action-types';
import { fetchCurrenciesAction } from '@/core/actions';
import type { Sku } from '@/core/records';
import { useAppDispatch } from '@/core/store';
import { fetchSystemSettingsAction } from '@/services/actions';
import { Sample } from '../Sample';

const AT_SIDE: CardOptions = {
  thumbnailPosition: 'left',
  contentTextAlign: 'left',
  contentSequence: ['customLabels', 'title', 'details', 'price'],
};

const LOOKS: Record<string, { columns: number; look: CardOptions }> = {
  'Two columns': { columns: 2, look: { contentTextSize: 16 } },
  'One column': { columns: 1, look: AT_SIDE },
  'Three columns': { columns: 3, look: { contentSequence: ['title', 'price'], contentTextSize: 12 } },
};

const OTHER_LOOKS: Record<string, CardOptions> = {
  'Picture at the right': { ...AT_SIDE, thumbnailPosition: 'right', favouriteButtonPosition: 'bottom|left' },
  'Picture below, heart in the middle': {
    thumbnailPosition: 'bottom',
    thumbnailRoundedCorners: 0,
    favouriteButtonPosition: 'top-center',
    favouriteButtonPositionOffset: 10,
    contentSequence: ['title', 'swatches', 'variantsName', 'price'],
  },
  'Without a picture': { ...AT_SIDE, thumbnailNoImageApproach: 'hidden' },
};

/** What is special about a product of the shop server, and whether all its skus make the price. */
const CASES: [name: string, code: string, withSkus?: boolean][] = [
  ['From 12.90 and 12.10', 'SOCK-01', true],
  ['Reduced by 0.40', 'SOCK-01'],
  ['Two lines, two labels, reduced', 'COAT-01'],
  ['A member price on a later sku only', 'SHIRT-01', true],
  ['In bundles, without a price of its own', 'BOX-01', true],
  ['Points only', 'BAG-01'],
  ['Stock 0', 'VASE-01'],
  ['Stock null, no colours', 'NOODLE-01'],
  ['Colours #FFFFFF and NO_HEX', 'TEE-01'],
  ['A missing picture', 'SCARF-01'],
  ['A long title', 'BLANKET-28'],
];

function useShopData() {
  const dispatch = useAppDispatch();
  const [isThere, setIsThere] = useState(false);
  useEffect(() => {
    const settings = getAllDataInParallel({ key: 'systemSettings', fn: fetchSystemSettings });
    Promise.all([settings, fetchCurrenciesAll()])
      .then(([{ systemSettings }, { currencies }]) => {
        dispatch(fetchSystemSettingsAction({ systemSettings }));
        dispatch(fetchCurrenciesAction({ currencies }));
      })
      .finally(() => setIsThere(true));
  }, [dispatch]);
  return isThere;
}

function Products({ columns, look }: { columns: number; look: CardOptions }) {
  const list = usePagedList('skus', (scope) => fetchProducts({}, scope));
  const grid = productGrid(columns);
  if (list.status === 'failed') return <FailureView failure={list.failure} onRetry={list.refresh} />;
  if (list.status !== 'ready') return <ProductsLoadingView numberOfColumns={columns} {...look} />;
  return (
    <List
      data={list.items}
      numColumns={columns}
      contentContainerStyle={grid.list}
      renderItem={({ item }) => (
        <View style={grid.cell}>
          <ProductCard sku={item} {...look} />
        </View>
      )}
      refreshing={list.refreshing}
      onRefresh={list.refresh}
      onEndReached={list.onEndReached}
      ListFooterComponent={<PagedListFooter list={list} />}
    />
  );
}

function Cases() {
  const [products, setProducts] = useState<Sku[]>([]);
  const [skus, setSkus] = useState<Sku[]>([]);
  useEffect(() => {
    const codes = CASES.map(([, code]) => code);
    fetchProducts({ filters: { productCodeEq: codes, pageSize: 50 } }).then((page) => setProducts(page.skus));
    fetchProductsByProductCode({ code: codes, schemaType: 'siblingsPrice' }).then((page) =>
      setSkus(page.skus),
    );
  }, []);
  const grid = productGrid(2);
  const coat = products.find(({ product }) => product?.code === 'COAT-01');
  const { images, defaultImage, ...unseen } = coat?.colorOption ?? { id: 0 };
  return (
    <View style={[grid.list, { flexDirection: 'row', flexWrap: 'wrap' }]}>
      {CASES.map(([name, code, withSkus]) => (
        <View key={name} style={[grid.cell, grid.column]}>
          <Sample name={name}>
            <ProductCard
              sku={products.find(({ product }) => product?.code === code)}
              siblingsSkus={withSkus ? skus.filter(({ product }) => product?.code === code) : undefined}
              soldOutOverrideAllLabels={false}
            />
          </Sample>
        </View>
      ))}
      {Object.entries(OTHER_LOOKS).map(([name, look]) => (
        <View key={name} style={[grid.cell, { width: '100%' }]}>
          <Sample name={name}>
            <ProductCard
              {...look}
              sku={look.thumbnailNoImageApproach && coat ? { ...coat, colorOption: unseen } : coat}
            />
          </Sample>
        </View>
      ))}
      <View style={[grid.cell, { width: '100%' }]}>
        <Sample name="Opens a sheet">
          <ProductCard {...AT_SIDE} sku={coat} useQuickAdd />
        </Sample>
      </View>
    </View>
  );
}

const RANKS = ['base', 'silver'];

export function Cards() {
  const dispatch = useAppDispatch();
  const isThere = useShopData();
  const [chosen, choose] = useState('Two columns');
  const { columns, look } = LOOKS[chosen]!;
  const buttons = { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } as const;
  if (!isThere) return <ProductsLoadingView numberOfColumns={2} />;
  return (
    <>
      <Sample name="Prices of rank" style={buttons}>
        {RANKS.map((code, id) => (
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
        <Cases />
      </View>
      <Sample name="ProductPrice" style={{ gap: 4 }}>
        <ProductPrice price="120.0" />
        <ProductPrice price="120.0" discountPrice="99.0" productQty={2} />
      </Sample>
      <Sample name="usePagedList" style={buttons}>
        {Object.keys(LOOKS).map((name) => (
          <Button key={name} pill outlined={name !== chosen} title={name} onPress={() => choose(name)} />
        ))}
      </Sample>
      <View style={{ height: 720, marginHorizontal: -16 }}>
        <Products key={chosen} columns={columns} look={look} />
      </View>
      <Sample name="ProductsLoadingView" style={{ marginHorizontal: -16 }}>
        <ProductsLoadingView numberOfColumns={2} totalItemCount={2} />
        <ProductsLoadingView {...AT_SIDE} totalItemCount={2} />
      </Sample>
    </>
  );
}
