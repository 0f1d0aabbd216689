/*
 * Stacks up to three titled text blocks below each other: the product details, the shipping
 * information and the brand story. The texts come from the product record and the system settings,
 * and a block without text is left out. The theme decides whether the product details appear in a
 * web view or through the native HTML component, and presses go back to the page through the two
 * handlers.
 */
import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { ReadMoreButton } from '@/components/buttons/list-buttons';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import type { Product, SystemSetting } from '@/core/records';
import { getSetting, SystemSettingService } from '@/core/settings';
import { getLocalisedText } from '@/helpers/localised';
import { productDetailStyles } from '../styles';
import { DescriptionHtml } from './DescriptionHtml';
import { DescriptionWebView } from './DescriptionWebView';
import styles from './styles';

interface DescriptionPartProps {
  title: string;
  children: ReactNode;
}

function DescriptionPart({ title, children }: DescriptionPartProps) {
  return (
    <View style={styles().part}>
      <Text role="heading" style={productDetailStyles().descriptionHeader}>
        {title}
      </Text>
      {children}
    </View>
  );
}

export interface ProductDescriptionViewProps {
  product: Partial<Product>;
  settings: readonly SystemSetting[];
  handleOpenShippingReturns: () => void;
  handleHtmlDescriptionOpenUrl: (url: string) => void;
}

/** Renders the product description, the shipping and returns information, and the brand story. */
export const ProductDescriptionView = memo(function ProductDescriptionView({
  product: { id, details, detailsPlainText, brands },
  settings,
  handleOpenShippingReturns,
  handleHtmlDescriptionOpenUrl,
}: ProductDescriptionViewProps) {
  // The shipping text is a shop-wide setting, so it can appear even for a product without any
  // description.
  const shippingInfo = getLocalisedText(getSetting(settings, 'frontend.shipping_and_return_info.mobile'));
  // Only the first brand counts. A missing or empty brand list gives undefined, which hides the
  // block.
  const brandStory = brands?.[0]?.detailsPlainText;
  const isWebViewEnabled = SystemSettingService.getThemeConfig('ui.htmlContent.useWebView', true);
  // Both components take the same props, so the JSX below works with either. The product ID is
  // their key, so another product remounts the component instead of reusing its state.
  const Description = isWebViewEnabled ? DescriptionWebView : DescriptionHtml;
  // The plain text decides whether there is a description, although the HTML is what gets
  // rendered. Returning null here also avoids an empty container with its spacing.
  if (!detailsPlainText && !shippingInfo && !brandStory) return null;
  return (
    <View style={productDetailStyles().sectionContainer}>
      {Boolean(detailsPlainText) && (
        <DescriptionPart title={t('screens.productDetail.descriptions.productDetails')}>
          <Description key={id} details={details} onOpenUrl={handleHtmlDescriptionOpenUrl} />
        </DescriptionPart>
      )}
      {Boolean(shippingInfo) && (
        <DescriptionPart title={t('screens.productDetail.descriptions.shippingAndReturns')}>
          <Text style={productDetailStyles().descriptionText}>{shippingInfo}</Text>
          <View style={styles().readMoreButton}>
            <ReadMoreButton onPress={handleOpenShippingReturns} />
          </View>
        </DescriptionPart>
      )}
      {Boolean(brandStory) && (
        <DescriptionPart title={t('screens.productDetail.descriptions.brandStory')}>
          <Text style={productDetailStyles().descriptionText}>{brandStory}</Text>
        </DescriptionPart>
      )}
    </View>
  );
});
