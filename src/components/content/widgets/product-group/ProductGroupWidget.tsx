import { StyleSheet, View } from 'react-native';
import { ProductCard } from '@/components/catalogue/product-card';
import { useSiblingPrices } from '@/components/catalogue/product-search/use-sibling-prices';
import { ProductsLoadingView, productGrid } from '@/components/catalogue/products-loading';
import { RetryOnReconnect } from '@/components/feedback/failure-view';
import { useRequest } from '@/components/hooks/request';
import { t } from '@/core/locale';
import { logger } from '@/core/logger';
import type { Sku } from '@/core/records';
import { useAppSelector } from '@/core/store';
import { type ConfigOptions, getMargins } from '../../content-group/config-options';
import { handleRoute, type LineRoute } from '../../content-group/line-routes';
import { WidgetHeader } from '../widget-parts';
import { fetchGroupProducts, getProductsPrefetchKey, groupPageSize } from './group-products';

interface ProductGroupWidgetProps {
  /** A number is the group's id, a text its code. */
  code?: number | string | null;
  title?: string | null;
  /** Where the link to the whole group leads. */
  route?: LineRoute;
  configOptions?: ConfigOptions;
  /** Leaves out the further rows, which the start screen renders once it is idle. */
  firstRowOnly?: boolean;
}

const COLUMNS = 2;

/** The first products of a product group, under a title. */
export function ProductGroupWidget(props: ProductGroupWidgetProps) {
  const { code, title, route, configOptions = {}, firstRowOnly } = props;
  const siblings = useSiblingPrices();
  // Range, stock, prices and favourites differ by channel, store and customer.
  const audience = useAppSelector(
    ({ orderMethod: { orderMethod }, login }) =>
      `${orderMethod.commerceChannel} ${orderMethod.store?.id} ${login.auth.userId}`,
  );
  const hasCode = String(code ?? '') !== '';
  const {
    status,
    data: skus,
    reload,
  } = useRequest<Sku[]>(
    (scope) =>
      fetchGroupProducts(code ?? '', scope).catch((failure) => {
        if (failure) logger.warn('fetchProductGroupLinesByCodeApi error: ', failure);
        throw failure;
      }),
    {
      query: [code, audience],
      enabled: hasCode,
      prefetchKey: getProductsPrefetchKey(code),
      onData: siblings.load,
    },
  );
  if (status === 'failed') return <RetryOnReconnect onRetry={reload} />;
  if (!hasCode || skus?.length === 0) return null;

  const { marginHorizontal, ...vertical } = getMargins(configOptions, 16);
  const { list, cell, column } = productGrid(COLUMNS);
  return (
    <View style={vertical}>
      <WidgetHeader
        title={title}
        moreText={t('ui.contentGroup.productGroup.more')}
        onPressMore={() => handleRoute(route)}
        style={{ marginHorizontal }}
      />
      {/* The grid keeps 16 points from its edges by itself. */}
      <View style={[styles.products, { marginHorizontal: marginHorizontal - 16 }]}>
        {skus ? (
          <View style={[list, styles.rows]}>
            {skus.slice(0, firstRowOnly ? COLUMNS : undefined).map((sku) => (
              <View key={sku.id} style={[cell, column]}>
                <ProductCard
                  sku={sku}
                  siblingsSkus={siblings.getItemSiblings(sku)}
                  priceLoading={siblings.siblingsSkusLoading.includes(sku.id)}
                />
              </View>
            ))}
          </View>
        ) : (
          <ProductsLoadingView
            numberOfColumns={COLUMNS}
            totalItemCount={firstRowOnly ? COLUMNS : groupPageSize()}
            contentTextAlign="center"
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  products: { marginTop: 16 },
  rows: { flexDirection: 'row', flexWrap: 'wrap' },
});
