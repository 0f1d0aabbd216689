/*
 * Arranges a product card from data that its controller has already resolved. The content sequence
 * is split at the swatches: the parts before them share a pressable area with the thumbnail, and
 * the parts after them get a second one with the same press handler. Swatches and the favourite
 * button stay outside both areas and handle their own presses.
 */
import { useMemo } from 'react';
import { View } from 'react-native';
import { PressableView, type PressableViewProps } from '@/components/buttons/pressable-view';
import { FavouriteButton } from '@/components/catalogue/favourite-button';
import { connectFavourites } from '@/components/hooks/state-connectors';
import { parseAspectRatio } from '@/components/media/image-views';
import type { ColorOption } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { type CardContents, renderCardParts } from './card-parts';
import { getFavouritePosition } from './favourite-position';
import { ProductCardImageView } from './ProductCardImageView';
import styles from './styles';

const ConnectedFavouriteButton = connectFavourites(FavouriteButton);

export interface ProductCardViewProps extends CardContents {
  hasMoreColors: boolean;
  favouritesEnabled: boolean;
  /** Whether a press opens the product page instead of the quick-add sheet. */
  opensProductPage: boolean;
  onPressProductDetail: () => void;
}

const DEFAULT_CONTENT_SEQUENCE = ['customLabels', 'title', 'price', 'swatches'];

/**
 * A colour with images uses only its first one, even if that lacks the needed version. The default
 * image is a fallback for colours whose image list is empty or missing.
 */
const getImageUrl = (colorOption?: ColorOption | null) =>
  colorOption?.images?.length
    ? colorOption.images[0]?.versions?.mobileMedium
    : colorOption?.defaultImage?.versions?.galleryMedium;

/**
 * Falls back only on null or undefined, so a configured 0, such as a radius, is kept.
 */
const themed = (name: string, fallback: string | number) =>
  SystemSettingService.getThemeConfig(name) ?? fallback;

export function ProductCardView({
  hasMoreColors,
  favouritesEnabled,
  opensProductPage,
  onPressProductDetail,
  ...card
}: ProductCardViewProps) {
  // Props take precedence over the theme, and the theme over the fixed fallbacks. These defaults
  // are not written back to `card`, so the part renderers see the original options.
  const {
    colorOption,
    contentSequence = DEFAULT_CONTENT_SEQUENCE,
    thumbnailNoImageApproach = 'placeholder',
    thumbnailPosition = themed('ui.productCard.thumbnail.position', 'top'),
    thumbnailRoundedCorners = themed('ui.productCard.thumbnail.roundedCorners', 15),
  } = card;
  const uri = getImageUrl(colorOption);
  // Keep the same source object between renders. Otherwise, an image that failed to load would be requested
  // again on every render.
  const source = useMemo(() => ({ uri }), [uri]);
  // Without an image URL, the thumbnail area still appears unless the approach is 'hidden'.
  const hasThumbnail = Boolean(uri) || thumbnailNoImageApproach !== 'hidden';
  const sheet = styles({ thumbnailPosition, ratio: parseAspectRatio(themed('ratioPlp', '1:1')) });

  const swatchesIndex = contentSequence.indexOf('swatches');
  // For ['title', 'swatches', 'price'], the title goes above the swatches and the price below.
  // Without swatches in the sequence, all parts go into the upper block and this list is empty.
  const partsBelowSwatches =
    swatchesIndex < 0 ? [] : renderCardParts(contentSequence.slice(swatchesIndex + 1), card);
  const pressableProps: PressableViewProps = {
    role: opensProductPage ? 'link' : 'button',
    activeOpacity: 0.7,
    hitSlop: 0,
    onPress: onPressProductDetail,
  };
  const thumbnail = hasThumbnail && (
    <View style={sheet.thumbnail}>
      <ProductCardImageView
        source={source}
        showMoreColorOptionText={hasMoreColors}
        roundedCorners={thumbnailRoundedCorners}
      />
    </View>
  );
  // Render the favourite button outside the pressable area, because screen readers skip a button inside
  // another button.
  const favouriteButton = favouritesEnabled && colorOption && (
    <View style={hasThumbnail ? sheet.overThumbnail : sheet.favouriteCorner}>
      <ConnectedFavouriteButton
        id={colorOption.id}
        label={card.product?.title}
        favourited={colorOption.favourite?.liked === true}
        style={[
          sheet.favouriteButton,
          hasThumbnail && hasMoreColors && sheet.aboveMoreColors,
          getFavouritePosition(card.favouriteButtonPosition, card.favouriteButtonPositionOffset),
        ]}
      />
    </View>
  );

  // With a thumbnail, the favourite button shares a wrapper with the upper block, so its position
  // doesn't depend on the height of the swatches or lower parts. Without one, it is a child of the
  // card itself.
  return (
    <View style={sheet.card}>
      <View>
        <PressableView {...pressableProps} style={sheet.upperBlock}>
          <View style={sheet.content}>
            {renderCardParts(
              swatchesIndex < 0 ? contentSequence : contentSequence.slice(0, swatchesIndex),
              card,
            )}
          </View>
          {thumbnail}
        </PressableView>
        {hasThumbnail && favouriteButton}
      </View>
      {swatchesIndex >= 0 && renderCardParts(['swatches'], card)}
      {partsBelowSwatches.length > 0 && (
        <PressableView {...pressableProps}>
          <View style={sheet.lowerBlock}>{partsBelowSwatches}</View>
        </PressableView>
      )}
      {!hasThumbnail && favouriteButton}
    </View>
  );
}
