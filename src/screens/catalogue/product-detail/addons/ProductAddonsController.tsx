import { useEffect, useRef, useState } from 'react';
import { SystemSettingService } from '@/core/settings';
import {
  type ProductAddonsHandle,
  ProductAddonsView,
  type ProductAddonsViewProps,
} from './ProductAddonsView';

interface ProductAddonsControllerProps
  extends Pick<
    ProductAddonsViewProps,
    'sections' | 'numAddons' | 'header' | 'footer' | 'onItemChange' | 'onContentSizeChange'
  > {
  /**
   * Number of times the customer has pressed the add-to-cart button while the add-ons were incomplete. Each time,
   * the page scrolls to the first section with an error.
   */
  addonsCheckCount: number;
}

const hasStickyHeaders = () =>
  SystemSettingService.getThemeConfig('screens.pdp.addonsList.stickySectionHeadersEnabled', false) ||
  SystemSettingService.getThemeConfig('screens.productDetail.addonsList.stickySectionHeadersEnabled', true);

/** Renders the scrollable part of the product page: the header, the add-on sections and the footer. */
export function ProductAddonsController({ addonsCheckCount, ...props }: ProductAddonsControllerProps) {
  const listRef = useRef<ProductAddonsHandle>(null);
  const [headerHeight, setHeaderHeight] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: don't scroll while the customer fixes errors
  useEffect(() => {
    const firstErrorIndex = props.sections.findIndex(({ error }) => error);
    if (firstErrorIndex >= 0) listRef.current?.scrollToSection(firstErrorIndex);
  }, [addonsCheckCount, headerHeight]);

  return (
    <ProductAddonsView
      {...props}
      ref={listRef}
      stickySectionHeadersEnabled={hasStickyHeaders()}
      displayErrors={addonsCheckCount > 0}
      onHeaderLayout={setHeaderHeight}
    />
  );
}
