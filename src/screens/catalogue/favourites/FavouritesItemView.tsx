import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { CustomLabel } from '@/components/catalogue/custom-label';
import { FavouriteButton } from '@/components/catalogue/favourite-button';
import { ProductPriceView } from '@/components/catalogue/product-price';
import { ProductTitle } from '@/components/catalogue/product-title';
import { connectFavourites } from '@/components/hooks/state-connectors';
import { Text } from '@/components/layout/text';
import { ImageRatio } from '@/components/media/image-views';
import type { ColorOption } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { formatVariants } from './format-variants';
import styles from './styles';

const ConnectedFavouriteButton = connectFavourites(FavouriteButton);

interface FavouritesItemViewProps {
  colorOption: ColorOption;
  liked: boolean;
  onPress: (colorOption: ColorOption) => void;
}

export function FavouritesItemView({ colorOption, liked, onPress }: FavouritesItemViewProps) {
  const { id, images, product, skus, activeCustomLabels, originalPrice, sellPrice, sellLoyaltyPoints } =
    colorOption;
  const variantText = formatVariants(colorOption);
  return (
    <View>
      <PressableView
        role="link"
        onPress={() => onPress(colorOption)}
        activeOpacity={0.8}
        hitSlop={0}
        style={styles().card}
      >
        <ImageRatio
          source={{ uri: images?.[0]?.versions?.mobileLarge }}
          ratio={SystemSettingService.getThemeConfig('ratioPlp', '1:1')}
          resizeMode="cover"
          accessibilityLabel=""
          containerStyle={styles().image}
        />
        <CustomLabel
          activeCustomLabels={activeCustomLabels}
          frontendPosition="1"
          onlyDisplayCustomLabel
          maxNoOfCustomLabel={SystemSettingService.get('custom_label.max_no_of_custom_label', 0) || 99}
        />
        <ProductTitle title={product?.title} numberOfLines={2} titleStyle={[styles().title]} />
        {variantText ? <Text style={styles().variants}>{variantText}</Text> : null}
        <ProductPriceView
          originalPrice={originalPrice}
          sellPrice={sellPrice}
          sellLoyaltyPoints={sellLoyaltyPoints}
          currencyCode={skus?.[0]?.currencyCode}
        />
      </PressableView>
      <ConnectedFavouriteButton
        id={id}
        label={product?.title}
        favourited={liked}
        style={styles().favouriteButton}
      />
    </View>
  );
}
