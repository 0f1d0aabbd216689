/*
 * Renders a product's attributes as a heading above a two-column table, one row per attribute with
 * its label on the left and its value on the right.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import type { Product } from '@/core/records';
import { productDetailStyles } from '../styles';
import styles from './styles';

interface ProductDetailAttributesViewProps {
  productDetailAttributes: Product['productDetailAttributes'];
}

/**
 * A missing or empty list still renders the heading and an empty table. getVisibleSections
 * prevents this by dropping "attributes" from the page when there are none. Because of memo,
 * changing the same array in place doesn't update the table.
 */
export const ProductDetailAttributesView = memo(function ProductDetailAttributesView({
  productDetailAttributes,
}: ProductDetailAttributesViewProps) {
  return (
    <View style={styles().container}>
      <Text role="heading" style={productDetailStyles().descriptionHeader}>
        {t('screens.productDetail.attributes.title')}
      </Text>
      <View style={styles().table}>
        {productDetailAttributes?.map(({ id, label, value }) => (
          <View key={id} style={styles().row}>
            <View style={styles().label}>
              <Text style={styles().text}>{label}</Text>
            </View>
            <View style={styles().value}>
              <Text style={styles().text}>{value}</Text>
            </View>
          </View>
        ))}
      </View>
    </View>
  );
});
