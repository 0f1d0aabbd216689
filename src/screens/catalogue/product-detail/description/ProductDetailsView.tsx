/*
 * Shows the product's HTML description natively in an inset container, whatever the theme says
 * about web views.
 */
import { memo } from 'react';
import { View } from 'react-native';
import type { Product } from '@/core/records';
import { productDetailStyles } from '../styles';
import { DescriptionHtml } from './DescriptionHtml';

export interface ProductDetailsViewProps {
  product: Partial<Product>;
  handleHtmlDescriptionOpenUrl: (url: string) => void;
}

/** Renders only the product description, without a heading. */
export const ProductDetailsView = memo(function ProductDetailsView({
  product: { id, details, detailsPlainText },
  handleHtmlDescriptionOpenUrl,
}: ProductDetailsViewProps) {
  // The plain text serves as the test for content. The product ID as key remounts the HTML
  // component when the product changes.
  if (!detailsPlainText) return null;
  return (
    <View style={[productDetailStyles().sectionContainer, productDetailStyles().sectionInset]}>
      <DescriptionHtml key={id} details={details} onOpenUrl={handleHtmlDescriptionOpenUrl} />
    </View>
  );
});
