/*
 * Shows recommended products as cards that scroll sideways. The parent owns the data and the
 * navigation: products, currency and flags come in as props, and a press on a card goes back out
 * through `onProductPress`. Titles and images appear at once, while the prices can follow later.
 * The favourite button is the exception, because it is connected to the app state here instead of
 * through the parent.
 */
import { memo } from 'react';
import { View } from 'react-native';
import type { RecommendedItem } from '@/api/endpoints/recommendations';
import { PressableView } from '@/components/buttons/pressable-view';
import { FavouriteButton } from '@/components/catalogue/favourite-button';
import { PriceLoader, ProductPriceView } from '@/components/catalogue/product-price';
import { ProductTitle } from '@/components/catalogue/product-title';
import { connectFavourites } from '@/components/hooks/state-connectors';
import { Text } from '@/components/layout/text';
import { HorizontalScrollView } from '@/components/lists/horizontal-scroll-view';
import { ImageRatio } from '@/components/media/image-views';
import { t } from '@/core/locale';
import { SystemSettingService } from '@/core/settings';
import { productDetailStyles } from '../styles';
import styles from './styles';

/**
 * Created once at module level. Connecting inside the component would make a new component type on
 * each render, and React would then remount the buttons.
 */
const ConnectedFavouriteButton = connectFavourites(FavouriteButton);

export interface RelatedProductsViewProps {
  products: readonly RecommendedItem[];
  /** Currency of the main product. Recommendations don't include a currency. */
  currencyCode?: string | null;
  /**
   * Replaces the price on every card with a loader, but leaves the rest of the card in place.
   */
  pricesLoading: boolean;
  /**
   * Receives the colour as well as the product, because the same product can be recommended in
   * several colours.
   */
  onProductPress: (product: Pick<RecommendedItem, 'productId' | 'colorOptionId'>) => void;
  /**
   * Even when this is true, a product without a `colorOptionId` gets no button, because the button
   * uses that ID as its own.
   */
  favouritesEnabled: boolean;
}

/** Renders the recommended products in a horizontal list. */
export const RelatedProductsView = memo(function RelatedProductsView({
  products,
  currencyCode,
  pricesLoading,
  onProductPress,
  favouritesEnabled,
}: RelatedProductsViewProps) {
  const ratio = SystemSettingService.getThemeConfig('ratioPdpRecommendations', '6:7');
  // The key combines product and colour, so product 5 in colours 10 and 20 gives "5 10" and "5
  // 20". Without a colour, the index takes its place. The name is shown only if it adds something
  // to the title. The favourite button is a sibling of the pressable area, not a child, so it
  // stays a separate control from the link to the product.
  return (
    <View style={[productDetailStyles().sectionContainer, styles().section]}>
      <Text role="heading" style={[productDetailStyles().descriptionHeader, styles().heading]}>
        {t('screens.productDetail.youMayAlsoLike')}
      </Text>
      <HorizontalScrollView contentContainerStyle={styles().row}>
        {products.map(({ productId, colorOptionId, ...product }, index) => (
          <View key={`${productId} ${colorOptionId ?? index}`} style={styles().card}>
            <PressableView
              role="link"
              activeOpacity={0.7}
              hitSlop={0}
              onPress={() => onProductPress({ productId, colorOptionId })}
            >
              <ImageRatio source={{ uri: product.imageUrl }} ratio={ratio} containerStyle={styles().image} />
              <ProductTitle title={product.title} style={styles().title} titleStyle={[styles().titleText]} />
              {Boolean(product.name) && product.name !== product.title && (
                <Text style={styles().text}>{product.name}</Text>
              )}
              {pricesLoading ? (
                <View style={[styles().prices, styles().pricesLoading]}>
                  <PriceLoader />
                </View>
              ) : (
                <ProductPriceView
                  currencyCode={currencyCode}
                  sellPrice={product.sellPrice}
                  sellLoyaltyPoints={product.sellLoyaltyPoints}
                  priceTextStyle={styles().price}
                  style={styles().prices}
                />
              )}
              {product.totalColorOptions > 1 && (
                <Text style={styles().coloursHint}>{t('screens.productDetail.colours')}</Text>
              )}
            </PressableView>
            {favouritesEnabled && colorOptionId !== undefined && (
              <ConnectedFavouriteButton
                id={colorOptionId}
                label={product.title}
                favourited={product.favourite?.liked === true}
                style={styles().favouriteButton}
              />
            )}
          </View>
        ))}
      </HorizontalScrollView>
    </View>
  );
});
