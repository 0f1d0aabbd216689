import { View, type ViewProps } from 'react-native';
import { FooterView } from '@/components/layout/footer-view';
import type { ProductPageProps } from '../view-props';
import { PageQuantity } from './AddToCartBlock';
import { purchaseOf } from './purchase';
import styles from './styles';

interface StickyFooterProps {
  page: ProductPageProps;
  onLayout?: ViewProps['onLayout'];
}

/** The add-to-cart button in a footer that does not scroll. */
export function StickyFooter({ page, onLayout }: StickyFooterProps) {
  const { title, disabled, loading, onDisabledPress, hasQuantity, isRow } = purchaseOf(page);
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
        hasQuantity && (
          <View style={sheet.quantity}>
            <PageQuantity page={page} />
          </View>
        )
      }
    />
  );
}
