/*
 * Puts the same purchase controls as AddToCartBlock into a FooterView, with getPurchaseProps
 * supplying the button state and the layout direction.
 */
import { View, type ViewProps } from 'react-native';
import { FooterView } from '@/components/layout/footer-view';
import type { ProductPageProps } from '../view-props';
import { ProductQuantityInput } from './AddToCartBlock';
import { getPurchaseProps } from './purchase-props';
import styles from './styles';

interface StickyFooterProps {
  page: ProductPageProps;
  /**
   * Handed to FooterView unchanged, so that a parent can react to the footer's layout.
   */
  onLayout?: ViewProps['onLayout'];
}

/** Renders the quantity input and the add-to-cart button in a footer that stays on screen. */
export function StickyFooter({ page, onLayout }: StickyFooterProps) {
  const { title, disabled, loading, onDisabledPress, hasQuantityInput, isRow } = getPurchaseProps(page);
  // The footerDisplay setting picks the styles: 'row' makes isRow true, while any other value,
  // including the default 'column', makes it false.
  const sheet = styles({ isRow });
  return (
    <FooterView
      title={title}
      disabled={disabled}
      loading={loading}
      onPress={page.addToCart}
      onDisabledPress={onDisabledPress}
      onLayout={onLayout}
      containerStyle={sheet.panel}
      buttonContainerStyle={sheet.button}
      AboveButtonComponent={
        hasQuantityInput && (
          <View style={sheet.quantity}>
            <ProductQuantityInput page={page} />
          </View>
        )
      }
    />
  );
}
