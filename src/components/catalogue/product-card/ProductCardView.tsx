import { useMemo } from 'react';
import { View } from 'react-native';
import { PressableView, type PressableViewProps } from '@/components/buttons/pressable-view';
import { FavouriteButton } from '@/components/catalogue/favourite-button';
import { connectFavourites } from '@/components/hooks/state-connectors';
import { aspectRatioOf } from '@/components/media/image-views';
import type { ColorOption } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { type CardContents, renderParts } from './card-parts';
import { favouritePlace } from './favourite-place';
import { ProductCardImageView } from './ProductCardImageView';
import styles from './styles';

const ConnectedFavouriteButton = connectFavourites(FavouriteButton);

export interface ProductCardViewProps extends CardContents {
  hasMoreColors: boolean;
  favouritesEnabled: boolean;
  /** Whether a press leads to a page and not to a sheet. */
  opensPage: boolean;
  onPressProductDetail: () => void;
}

const SEQUENCE = ['customLabels', 'title', 'price', 'swatches'];

const pictureOf = (colorOption?: ColorOption | null) =>
  colorOption?.images?.length
    ? colorOption.images[0]?.versions?.mobileMedium
    : colorOption?.defaultImage?.versions?.galleryMedium;

const themed = (name: string, otherwise: string | number) =>
  SystemSettingService.getThemeConfig(name) ?? otherwise;

export function ProductCardView({
  hasMoreColors,
  favouritesEnabled,
  opensPage,
  onPressProductDetail,
  ...card
}: ProductCardViewProps) {
  const {
    colorOption,
    contentSequence = SEQUENCE,
    thumbnailNoImageApproach = 'placeholder',
    thumbnailPosition = themed('ui.productCard.thumbnail.position', 'top'),
    thumbnailRoundedCorners = themed('ui.productCard.thumbnail.roundedCorners', 15),
  } = card;
  const uri = pictureOf(colorOption);
  // A stable source object, or a failed image would be requested again at every render.
  const source = useMemo(() => ({ uri }), [uri]);
  const hasThumbnail = Boolean(uri) || thumbnailNoImageApproach !== 'hidden';
  const sheet = styles({ thumbnailPosition, ratio: aspectRatioOf(themed('ratioPlp', '1:1')) });

  const split = contentSequence.indexOf('swatches');
  const lower = split < 0 ? [] : renderParts(contentSequence.slice(split + 1), card);
  const block: PressableViewProps = {
    role: opensPage ? 'link' : 'button',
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
  // A sibling of the pressable block, because screen readers skip a button inside another.
  const heart = favouritesEnabled && colorOption && (
    <View style={hasThumbnail ? sheet.overThumbnail : sheet.corner}>
      <ConnectedFavouriteButton
        id={colorOption.id}
        label={card.product?.title}
        favourited={colorOption.favourite?.liked === true}
        style={[
          sheet.favourite,
          hasThumbnail && hasMoreColors && sheet.aboveMoreColors,
          favouritePlace(card.favouriteButtonPosition, card.favouriteButtonPositionOffset),
        ]}
      />
    </View>
  );

  return (
    <View style={sheet.card}>
      <View>
        <PressableView {...block} style={sheet.upper}>
          <View style={sheet.content}>
            {renderParts(split < 0 ? contentSequence : contentSequence.slice(0, split), card)}
          </View>
          {thumbnail}
        </PressableView>
        {hasThumbnail && heart}
      </View>
      {split >= 0 && renderParts(['swatches'], card)}
      {lower.length > 0 && (
        <PressableView {...block}>
          <View style={sheet.lower}>{lower}</View>
        </PressableView>
      )}
      {!hasThumbnail && heart}
    </View>
  );
}
