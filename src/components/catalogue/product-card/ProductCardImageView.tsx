/*
 * Shows a product image in the theme's aspect ratio inside a container with rounded corners,
 * optionally followed by a one-line note about more colours.
 */
import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { ImageRatio, type ImageRatioProps } from '@/components/media/image-views';
import { t } from '@/core/locale';
import { SystemSettingService } from '@/core/settings';
import styles from './styles';

export interface ProductCardImageViewProps {
  source?: ImageRatioProps['source'];
  /** Shows a note that the product is available in more colours. */
  showMoreColorOptionText?: boolean;
  roundedCorners?: number;
}

/**
 * The default radius applies only when the prop is undefined, so passing 0 gives square corners.
 */
export function ProductCardImageView({
  source,
  showMoreColorOptionText,
  roundedCorners = 15,
}: ProductCardImageViewProps) {
  // With `cover`, an image of another ratio fills the frame and loses its overhanging edges.
  return (
    <View style={[styles().image, { borderRadius: roundedCorners }]}>
      <ImageRatio
        source={source}
        ratio={SystemSettingService.getThemeConfig('ratioPlp', '1:1')}
        resizeMode="cover"
      />
      {showMoreColorOptionText && (
        <View style={styles().moreColors}>
          <Text limitsFontScale numberOfLines={1} style={styles().moreColorsText}>
            {t('screens.productDetail.colours')}
          </Text>
        </View>
      )}
    </View>
  );
}
