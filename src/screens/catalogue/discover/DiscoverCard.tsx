/*
 * Draws the content of one card in the deck: a picture with the product's title and prices. The
 * placeholder picture is rendered for every card, and the product picture follows it if the card
 * has a `uri`. `memo` skips rendering while `card` is the same object, so the caller should keep
 * card objects stable between renders.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { ProductPrice } from '@/components/catalogue/product-price';
import { ProductTitle } from '@/components/catalogue/product-title';
import { ImagePending } from '@/components/media/image-views';
import { Images } from '@/theme/images';
import type { Card } from './cards';
import styles from './styles';

/** Ignores pointer events. Otherwise, browsers drag the image instead of the card. */
export const DiscoverCard = memo(function DiscoverCard({ card }: { card: Card }) {
  // The pictures are hidden from screen readers, because the title describes the product.
  return (
    <View pointerEvents="none" style={styles().cardContent}>
      <ImagePending resizeMode="cover" source={Images.missingImage} aria-hidden style={styles().picture} />
      {card.uri ? (
        <ImagePending resizeMode="cover" source={{ uri: card.uri }} aria-hidden style={styles().picture} />
      ) : null}
      <View style={styles().caption}>
        <ProductTitle
          title={card.title}
          numberOfLines={2}
          style={styles().titleBox}
          titleStyle={[styles().title]}
        />
        <ProductPrice
          price={card.originalPrice}
          discountPrice={card.sellPrice}
          priceSeparator={'\n'}
          style={styles().prices}
          priceStyle={styles().price}
        />
      </View>
    </View>
  );
});
