import { useLayoutEffect, useMemo, useRef } from 'react';
import type { RecommendedItem } from '@/api/endpoints/recommendations';
import { logger } from '@/core/logger';
import { useNavigator } from '@/core/navigator';
import { isRecent } from '@/helpers/utils';
import { device } from '@/platform/device';
import { useLatest } from '@/platform/use-latest';
import { NavigatorService } from '@/services/linking/navigator-service';
import type { SizeGuide } from './size-guide';
import { toPartialSku } from './use-related-products';

const DOUBLE_TAP_MS = 400;

interface PageNavigationOptions {
  productId?: number;
  quickAddMode: boolean;
  sizeGuide?: SizeGuide;
  relatedProducts: readonly RecommendedItem[];
}

/** Returns the page's navigation handlers. They never change, so that memoised sections don't re-render. */
export function usePageNavigation(options: PageNavigationOptions) {
  const navigator = useNavigator();
  const optionsRef = useLatest(options);
  const openedAtRef = useRef(0);
  useLayoutEffect(() => {
    openedAtRef.current = Date.now();
  }, []);

  return useMemo(
    () => ({
      onCarouselPress(url: string) {
        // If the customer double-taps a product card, the second tap lands on this image. Ignore that tap, as
        // browsers already do.
        const isSecondTap = device.os !== 'web' && isRecent(openedAtRef.current, DOUBLE_TAP_MS);
        if (!optionsRef.current.quickAddMode && !isSecondTap) navigator.navigate('ImageViewerModal', { url });
      },
      onShowProductDetail({
        productId,
        colorOptionId,
      }: Pick<RecommendedItem, 'productId' | 'colorOptionId'>) {
        // Ignore the second tap of a double tap, because the first tap has already opened the next page.
        if (!navigator.isFocused()) return;
        const { relatedProducts, productId: refererProductId } = optionsRef.current;
        const item = relatedProducts.find(
          (other) => other.productId === productId && other.colorOptionId === colorOptionId,
        );
        navigator.push('ProductDetail', {
          productId,
          colorOptionId,
          sku: item && toPartialSku(item),
          trackingData: { refererProductId, eventData: {} },
        });
      },
      handleOpenSizeGuide() {
        const { sizeGuide } = optionsRef.current;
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
        NavigatorService.openURL(url).catch((error) =>
          logger.warn('Could not open a link in a product description', error),
        );
      },
    }),
    [navigator],
  );
}
