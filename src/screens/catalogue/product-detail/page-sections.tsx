/*
 * Maps the section names of the theme's content sequence to the components that render them. Each
 * render function receives the whole page object and picks the values that its section needs, so
 * the sections hold no state of their own here. Prices, labels and favourites prefer the freshly
 * loaded SKU and fall back to the selected one from the product details. Theme and system settings
 * are read during rendering.
 */
import { useMemo } from 'react';
import { View } from 'react-native';
import { CustomLabel } from '@/components/catalogue/custom-label';
import { FavouriteButton } from '@/components/catalogue/favourite-button';
import { ProductPriceView } from '@/components/catalogue/product-price';
import { ProductTitle } from '@/components/catalogue/product-title';
import { ContentGroupRenderer } from '@/components/content/content-group/ContentGroupRenderer';
import { StarRatingView } from '@/components/forms/star-rating-view';
import { connectFavourites } from '@/components/hooks/state-connectors';
import { t } from '@/core/locale';
import { SystemSettingService } from '@/core/settings';
import { isAmount } from '@/helpers/decimal';
import { ProductDetailAttributesView } from './attributes/ProductDetailAttributesView';
import { ProductDescriptionView } from './description/ProductDescriptionView';
import { ProductDetailsView } from './description/ProductDetailsView';
import { ProductImageView } from './gallery/ProductImageView';
import { findCurrentSku, getCustomLabels, getPageSections, toGalleryImages } from './page-values';
import { RelatedProductsView } from './related/RelatedProductsView';
import { ProductReviewsController } from './reviews/ProductReviewsController';
import { productDetailStyles } from './styles';
import { VariantsView } from './variants/VariantsView';
import type { ProductPageProps } from './view-props';

/**
 * Connect the button once at module level. Connecting it during a render would create a new
 * component type each time and remount the button.
 */
const ConnectedFavouriteButton = connectFavourites(FavouriteButton);

/**
 * Favourites stay enabled unless the setting is exactly true, so a missing setting doesn't hide
 * them.
 */
const areFavouritesEnabled = () => SystemSettingService.get('hide_favourites', false) !== true;

interface SectionProps {
  page: ProductPageProps;
}

function ProductImages({ page }: SectionProps) {
  // The favourite button below compares the colour ID with undefined instead of testing its
  // truthiness, so a colour with the ID 0 keeps its button.
  const { selectedColor, selectedColorId, selectedSku } = page;
  // Memoised, so that the list keeps its identity until the colour changes. Without a colour it is
  // empty.
  const images = useMemo(() => toGalleryImages(selectedColor), [selectedColor]);
  // Both conditions are needed. An empty gallery still renders unless the theme asks to hide it,
  // and the favourite button then switches to its style for a missing image.
  const isGalleryHidden =
    !images.length &&
    SystemSettingService.getThemeConfig('screens.productDetail.galleryNoImageApproach') === 'hidden';
  // Use the loaded SKU if there is one, and the selected SKU until then. Comparing with true turns
  // missing data into "not a favourite".
  const isFavourite = (findCurrentSku(page) ?? selectedSku)?.colorOption?.favourite?.liked === true;
  // The extra style applies only if another section comes first in the header. If the images lead,
  // the expression is false, which React Native ignores as a style.
  return (
    <View style={getPageSections(page).header[0] !== 'images' && productDetailStyles().imagesBelowContent}>
      {!isGalleryHidden && (
        <ProductImageView images={images} ratio={page.imageRatio} onImagePress={page.onCarouselPress} />
      )}
      {areFavouritesEnabled() && selectedColorId !== undefined && (
        <ConnectedFavouriteButton
          // Remount the button for each colour. Otherwise, it ignores presses until the previous colour has been
          // saved.
          key={selectedColorId}
          id={selectedColorId}
          favourited={isFavourite}
          style={
            isGalleryHidden
              ? productDetailStyles().favouriteBtnWithoutImage
              : productDetailStyles().favouriteBtn
          }
        />
      )}
    </View>
  );
}

/**
 * Serves both label sections, which differ only in the position that they pass on.
 */
function ProductLabels({ page, position }: SectionProps & { position: string }) {
  return (
    <View style={productDetailStyles().contentRow}>
      <CustomLabel
        activeCustomLabels={getCustomLabels(page)}
        frontendPosition={position}
        stockLevel={page.selectedSku?.stockLevel}
        // Show the sold-out label only in the first of the two label positions.
        onlyDisplayCustomLabel={position !== '1'}
        maxNoOfCustomLabel={page.maxNoOfCustomLabel}
        soldOutLabelOverrideAllExistingLabels={page.soldOutLabelOverrideAllExistingLabels}
      />
    </View>
  );
}

/**
 * Shows the price range of the siblings or the price of the selected SKU. The selected SKU's own
 * price from the product details serves as a fallback for the price view.
 */
function ProductPrice({ page }: SectionProps) {
  const { skuStore, siblingsSkuIds, selectedSku, loadings } = page;
  // Siblings take precedence: if the store holds at least one of their SKUs, the price view gets
  // these and not the current SKU. Otherwise it gets the current SKU, or an empty list if that
  // hasn't loaded.
  const siblingSkus = skuStore.filter(({ id }) => siblingsSkuIds.includes(id));
  const currentSku = findCurrentSku(page);
  // "noCache" is the step that loads prices and stock. While it is pending, the price view stays
  // mounted in its loading state, so the check below must not hide it.
  const isPriceLoading = loadings.includes('noCache');
  // Hide a price that failed to load, instead of showing a dash.
  if (!isPriceLoading && !currentSku && !isAmount(selectedSku?.sellPrice)) return null;
  return (
    <View style={[productDetailStyles().contentRow, productDetailStyles().priceContainer]}>
      <ProductPriceView
        loading={isPriceLoading}
        skus={siblingSkus.length ? siblingSkus : currentSku ? [currentSku] : []}
        sellPrice={selectedSku?.sellPrice}
        originalPrice={selectedSku?.originalPrice}
        sellLoyaltyPoints={selectedSku?.sellLoyaltyPoints}
        currentCustomerRank={page.customerRankCode}
        sellLoyaltyPointsOnlySellPricePlaceholder={t(
          'screens.productDetail.sellLoyaltyPoints.sellLoyaltyPointsOnlySellPricePlaceholder',
        )}
        priceTextStyle={productDetailStyles().productPrice}
      />
    </View>
  );
}

/**
 * The theme names both the content group and its template, so this section needs nothing from the
 * page.
 */
function ProductContentGroup() {
  const { contentGroup, template } = SystemSettingService.getContentGroupCode(
    'screens.productDetail.descriptionContentGroup',
    '',
  );
  return <ContentGroupRenderer code={contentGroup} template={template} />;
}

/** Render functions for the page sections, keyed by their names in the theme's content sequence. */
const sectionRenderers: Record<string, (page: ProductPageProps) => React.ReactNode> = {
  images: (page) => <ProductImages page={page} />,
  customLabels: (page) => <ProductLabels page={page} position="1" />,
  customLabelsPosition2: (page) => <ProductLabels page={page} position="2" />,
  // The row is a single accessible element, so screen readers announce the title as one level 2
  // heading.
  title: ({ product }) => (
    <View accessible role="heading" aria-level={2} style={productDetailStyles().contentRow}>
      <ProductTitle
        title={product.title}
        numberOfLines={2}
        titleStyle={[productDetailStyles().productDetailTitle, productDetailStyles().productDetailSubtitle]}
      />
    </View>
  ),
  price: (page) => <ProductPrice page={page} />,
  rating: ({ product }) => (
    <View style={productDetailStyles().contentRow}>
      <StarRatingView value={product.reviewsAverageRating} />
    </View>
  ),
  variants: (page) => <VariantsView page={page} />,
  attributes: ({ product }) => (
    <ProductDetailAttributesView productDetailAttributes={product.productDetailAttributes} />
  ),
  // Unlike "details" below, this section has headings and includes the shipping information and
  // the brand story.
  description: ({ product, settings, handleOpenShippingReturns, handleHtmlDescriptionOpenUrl }) => (
    <ProductDescriptionView
      product={product}
      settings={settings}
      handleOpenShippingReturns={handleOpenShippingReturns}
      handleHtmlDescriptionOpenUrl={handleHtmlDescriptionOpenUrl}
    />
  ),
  details: ({ product, handleHtmlDescriptionOpenUrl }) => (
    <ProductDetailsView product={product} handleHtmlDescriptionOpenUrl={handleHtmlDescriptionOpenUrl} />
  ),
  contentGroup: () => <ProductContentGroup />,
  // The currency comes from the first loaded SKU and is undefined while the store is empty. The
  // prices count as loading for as long as the page's own prices do.
  relatedProducts: ({ relatedProducts, skuStore, loadings, onShowProductDetail }) => (
    <RelatedProductsView
      products={relatedProducts}
      currencyCode={skuStore[0]?.currencyCode}
      pricesLoading={loadings.includes('noCache')}
      onProductPress={onShowProductDetail}
      favouritesEnabled={areFavouritesEnabled()}
    />
  ),
  reviews: ({ product, isLoggedIn }) => (
    <ProductReviewsController productId={product.id} isLoggedIn={isLoggedIn} />
  ),
};

/**
 * A name without an entry gives undefined instead of an error, so an unknown name in the theme
 * doesn't break the page.
 */
export const renderSection = (name: string, page: ProductPageProps) => sectionRenderers[name]?.(page);
