import { StyleSheet, View } from 'react-native';
import { ProductCard } from '@/components/catalogue/product-card';
import { useSiblingPrices } from '@/components/catalogue/product-search/use-sibling-prices';
import { ProductsLoadingView, productGridStyles } from '@/components/catalogue/products-loading';
import { RetryOnReconnect } from '@/components/feedback/failure-view';
import { useRequest } from '@/components/hooks/request';
import { useOnNewDay } from '@/components/hooks/use-shop-day';
import { t } from '@/core/locale';
import { logger } from '@/core/logger';
import type { Sku } from '@/core/records';
import { useAppSelector } from '@/core/store';
import { type ConfigOptions, getMargins } from '../../content-group/config-options';
import { handleRoute, type LineRoute } from '../../content-group/line-routes';
import { WidgetHeader } from '../widget-parts';
import { fetchGroupProducts, getGroupPageSize, getProductsPrefetchKey } from './group-products';

interface ProductGroupWidgetProps {
  /** The group's ID if it is a number, otherwise its code. */
  code?: number | string | null;
  title?: string | null;
  /** The route of the screen that shows the whole group. */
  route?: LineRoute;
  configOptions?: ConfigOptions;
  /** Renders only the first row. The home screen sets this until it has loaded. */
  firstRowOnly?: boolean;
}

const COLUMN_COUNT = 2;

/** Shows the first products of a product group below a title. */
export function ProductGroupWidget(props: ProductGroupWidgetProps) {
  const { code, title, route, configOptions = {}, firstRowOnly } = props;
  const siblingPrices = useSiblingPrices();
  // Reload when the channel, store or customer changes, since prices, stock and favourites depend on them.
  const customerContext = useAppSelector(
    ({ orderMethod: { orderMethod }, login }) =>
      `${orderMethod.commerceChannel} ${orderMethod.store?.id} ${login.auth.userId}`,
  );
  const hasCode = String(code ?? '') !== '';
  const {
    status,
    data: skus,
    reload,
    revalidate,
  } = useRequest<Sku[]>(
    (scope) =>
      fetchGroupProducts(code ?? '', scope).catch((failure) => {
        if (failure) logger.warn('fetchProductGroupLinesByCodeApi error: ', failure);
        throw failure;
      }),
    {
      query: [code, customerContext],
      enabled: hasCode,
      prefetchKey: getProductsPrefetchKey(code),
      onData: siblingPrices.load,
    },
  );
  useOnNewDay(revalidate);
  if (status === 'failed') return <RetryOnReconnect onRetry={reload} />;
  if (!hasCode || skus?.length === 0) return null;

  const { marginHorizontal, ...verticalMargins } = getMargins(configOptions, 16);
  const { list, cell, column } = productGridStyles(COLUMN_COUNT);
  return (
    <View style={verticalMargins}>
      <WidgetHeader
        title={title}
        moreText={t('ui.contentGroup.productGroup.more')}
        onPressMore={() => handleRoute(route)}
        style={{ marginHorizontal }}
      />
      {/* Subtract the 16-point margin that the grid already has. */}
      <View style={[styles.products, { marginHorizontal: marginHorizontal - 16 }]}>
        {skus ? (
          <View style={[list, styles.rows]}>
            {skus.slice(0, firstRowOnly ? COLUMN_COUNT : undefined).map((sku) => (
              <View key={sku.id} style={[cell, column]}>
                <ProductCard
                  sku={sku}
                  siblingsSkus={siblingPrices.getItemSiblings(sku)}
                  priceLoading={siblingPrices.siblingsSkusLoading.includes(sku.id)}
                />
              </View>
            ))}
          </View>
        ) : (
          <ProductsLoadingView
            numberOfColumns={COLUMN_COUNT}
            totalItemCount={firstRowOnly ? COLUMN_COUNT : getGroupPageSize()}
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
