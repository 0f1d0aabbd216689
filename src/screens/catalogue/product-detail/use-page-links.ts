/*
 * Turns presses on the page into navigation calls. Each render stores the newest options in a ref,
 * which the handlers read when pressed, so a section that holds an old handler still acts on
 * current data. A second ref keeps the mount time, which `onCarouselPress` checks before it opens
 * a picture.
 */
import { useLayoutEffect, useMemo, useRef } from 'react';
import type { RecommendedItem } from '@/api/endpoints/recommendations';
import { logger } from '@/core/logger';
import { useNavigator } from '@/core/navigator';
import { isRecent } from '@/helpers/utils';
import { device } from '@/platform/device';
import { NavigatorService } from '@/services/linking/navigator-service';
import type { SizeGuide } from './size-guide';
import { knownOf } from './use-related-products';

/**
 * In milliseconds, like `Date.now()`: a press 250 ms after mounting is ignored, one after 500 ms
 * counts.
 */
const DOUBLE_TAP = 400;

interface Options {
  productId?: number;
  quickAddMode: boolean;
  sizeGuide?: SizeGuide;
  relatedProducts: readonly RecommendedItem[];
}

/** The page's navigation handlers. They are stable, so that memoised sections do not re-render. */
export function usePageLinks(options: Options) {
  const navigator = useNavigator();
  const latest = useRef(options);
  latest.current = options;
  const openedAt = useRef(0);
  // Runs once, before the first paint, so the time is set before the customer can tap the picture.
  useLayoutEffect(() => {
    openedAt.current = Date.now();
  }, []);

  // The options are deliberately not dependencies. A handler that read `options` directly would
  // keep the values from the render that created it.
  return useMemo(
    () => ({
      onCarouselPress(url: string) {
        // The second tap on a product's card meets its picture here. Browsers ignore it by themselves.
        const isSecondTap = device.os !== 'web' && isRecent(openedAt.current, DOUBLE_TAP);
        if (!latest.current.quickAddMode && !isSecondTap) navigator.navigate('ImageViewerModal', { url });
      },
      onShowProductDetail({
        productId,
        colorOptionId,
      }: Pick<RecommendedItem, 'productId' | 'colorOptionId'>) {
        // Ignores the second press of a double tap.
        if (!navigator.isFocused()) return;
        const { relatedProducts, productId: refererProductId } = latest.current;
        // Compares both ids, because one product can be listed in several colours. Without a
        // match, `sku` is undefined and only the ids are passed.
        const item = relatedProducts.find(
          (one) => one.productId === productId && one.colorOptionId === colorOptionId,
        );
        navigator.push('ProductDetail', {
          productId,
          colorOptionId,
          sku: item && knownOf(item),
          trackingData: { refererProductId, eventData: {} },
        });
      },
      handleOpenSizeGuide() {
        const { sizeGuide } = latest.current;
        if (sizeGuide) navigator.navigate('PageModal', sizeGuide);
      },
      handleOpenHelp() {
        navigator.navigate('MoreMenuModal');
      },
      handleOpenShippingReturns() {
        navigator.navigate('PageModal', { code: 'shipping' });
      },
      handleHtmlDescriptionOpenUrl(url: string) {
        if (!navigator.isFocused()) return;
        NavigatorService.openURL(url).catch((reason) => logger.warn('A description has a dead link', reason));
      },
    }),
    [navigator],
  );
}
