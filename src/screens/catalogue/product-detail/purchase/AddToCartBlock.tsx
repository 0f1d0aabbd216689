/*
 * Draws the inline purchase controls from the page object and keeps no state of its own: the
 * quantity is read from page.quantity, and edits go to page.onQuantityChange.
 */
import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { QuantityInput } from '@/components/forms/quantity-input';
import { getSingleLineTitle } from '@/helpers/names';
import type { ProductPageProps } from '../view-props';
import { getPurchaseProps } from './purchase-props';
import styles from './styles';

/** Renders the quantity input and the add-to-cart button below the add-ons. */
export function AddToCartBlock({ page }: { page: ProductPageProps }) {
  // While the add-ons are invalid, onDisabledPress is page.onCheckAddons, so a press on the
  // disabled button can still start that check.
  const purchaseProps = getPurchaseProps(page);
  return (
    <View style={styles().block}>
      {purchaseProps.hasQuantityInput && <ProductQuantityInput page={page} />}
      <Button
        fullWidth
        title={purchaseProps.title}
        disabled={purchaseProps.disabled}
        loading={purchaseProps.loading}
        onPress={page.addToCart}
        onDisabledPress={purchaseProps.onDisabledPress}
      />
    </View>
  );
}

/**
 * Callers must test hasQuantityInput first, because this component renders the input regardless of
 * that setting.
 */
export function ProductQuantityInput({ page }: { page: ProductPageProps }) {
  return (
    <QuantityInput
      label={getSingleLineTitle(page.product.title)}
      min={1}
      max={page.availableQuantity}
      value={page.quantity}
      onChange={page.onQuantityChange}
      valueEditMode={getPurchaseProps(page).valueEditMode}
    />
  );
}
