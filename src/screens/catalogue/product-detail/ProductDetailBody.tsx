import { Fragment } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { KeyboardAwareView } from '@/components/layout/keyboard-aware-view';
import { ProductAddonsController } from './addons/ProductAddonsController';
import { renderSection } from './page-sections';
import { getPageSections } from './page-values';
import { AddToCartBlock } from './purchase/AddToCartBlock';
import { LoadFailure, StickyLoadFailure } from './purchase/LoadFailure';
import { isFooterSticky } from './purchase/purchase-props';
import { StickyFooter } from './purchase/StickyFooter';
import { productDetailStyles } from './styles';
import type { ProductPageProps } from './view-props';

interface ProductDetailBodyProps {
  page: ProductPageProps;
  /** Called when the content size changes, so that the quick-add sheet can adapt its height. */
  onContentSizeChange?: (width: number, height: number) => void;
  onFooterLayout?: (event: LayoutChangeEvent) => void;
}

export function ProductDetailBody({ page, onContentSizeChange, onFooterLayout }: ProductDetailBodyProps) {
  const { header, footer } = getPageSections(page);
  const renderSections = (names: readonly string[]) =>
    names.map((name) => <Fragment key={name}>{renderSection(name, page)}</Fragment>);
  const hasActionButton = Boolean(page.failure) || !page.orderMethod.pdpHideAddToCartButton;
  const hasStickyFooter = isFooterSticky();
  const [InlineActionButton, StickyActionButton] = page.failure
    ? [LoadFailure, StickyLoadFailure]
    : [AddToCartBlock, StickyFooter];
  return (
    <KeyboardAwareView isModal style={productDetailStyles().container}>
      <ProductAddonsController
        sections={page.addonSections}
        numAddons={page.numAddons}
        addonsCheckCount={page.addonsCheckCount}
        onItemChange={page.onAddonChange}
        onContentSizeChange={onContentSizeChange}
        header={<View style={productDetailStyles().header}>{renderSections(header)}</View>}
        footer={
          <>
            {hasActionButton && !hasStickyFooter && <InlineActionButton page={page} />}
            {/* Delay these off-screen sections until the product has loaded, to show the rest sooner. */}
            {!page.loadings.includes('init') && renderSections(footer)}
          </>
        }
      />
      {hasActionButton && hasStickyFooter && <StickyActionButton page={page} onLayout={onFooterLayout} />}
    </KeyboardAwareView>
  );
}
