import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { QuantityInput } from '@/components/forms/quantity-input';
import { getSingleLineTitle } from '@/helpers/names';
import type { ProductPageProps } from '../view-props';
import { purchaseOf } from './purchase';
import styles from './styles';

/** The button below the add-ons that puts the product into the cart. */
export function AddToCartBlock({ page }: { page: ProductPageProps }) {
  const purchase = purchaseOf(page);
  return (
    <View style={styles().block}>
      {purchase.hasQuantity && <PageQuantity page={page} />}
      <Button
        fullWidth
        title={purchase.title}
        disabled={purchase.disabled}
        loading={purchase.loading}
        onPress={page.addToCart}
        onDisabledPress={purchase.onDisabledPress}
      />
    </View>
  );
}

export function PageQuantity({ page }: { page: ProductPageProps }) {
  return (
    <QuantityInput
      label={getSingleLineTitle(page.product.title)}
      min={1}
      max={page.availableQuantity}
      value={page.quantity}
      onChange={page.onQuantityChange}
      valueEditMode={purchaseOf(page).valueEditMode}
    />
  );
}
