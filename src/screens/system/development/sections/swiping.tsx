/*
 * Renders development samples of carousels, swipeable rows, a QR code and a horizontal strip. The
 * only logic is two pieces of state: a press handler writes a short suffix and the matching
 * sample's name shows it, so the heading tells which callback ran. Pictures come from local paths,
 * and the carousel widths follow the window.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import CarouselController from '@/components/lists/carousel';
import { HorizontalScrollView } from '@/components/lists/horizontal-scroll-view';
import { SwipeableRow } from '@/components/lists/swipeable-row';
import { QrCode } from '@/components/media/qr-code';
import { t } from '@/core/locale';
import { useWindow } from '@/platform/window';
import { color } from '@/theme';
import { Sample } from '../Sample';

/**
 * `shirt-indigo-1` becomes `/dev/pictures/shirt-indigo-1-mobileMedium.png`. The function takes one
 * parameter, so the index that `map` also passes is ignored.
 */
const getPictureUrl = (name: string) => `/dev/pictures/${name}-mobileMedium.png`;
const shirtImageUrls = ['shirt-indigo-1', 'shirt-indigo-2', 'shirt-indigo-3'].map(getPictureUrl);
/**
 * The three shirts come first, followed by five other pictures, so the endless and autoplay
 * samples page through eight images.
 */
const allImageUrls = [
  ...shirtImageUrls,
  ...['mug-yellow-1', 'mug-yellow-2', 'bowl-indigo-1', 'jumper-indigo-1', 'beanie-coral-1'].map(
    getPictureUrl,
  ),
];

export function SwipingSection() {
  // A window 390 wide gives 358. The two carousels in one row then get (358 - 8) / 2 = 175 each,
  // which together with the gap of 8 fills the same width.
  const carouselWidth = useWindow().width - 32;
  // The suffix brings its own comma, so the empty initial value leaves the sample's name
  // unchanged. Pressing the second image passes index 1 and shows ", pressed 2".
  const [carouselEvent, setCarouselEvent] = useState('');
  // Both rows write to this state, so the latest action replaces the one before. Deleting only
  // records the name: the rows come from a fixed array and stay in place.
  const [rowEvent, setRowEvent] = useState('');
  return (
    <>
      <Sample name={`Carousel: three images${carouselEvent}`}>
        <CarouselController
          width={carouselWidth}
          ratio="3:2"
          images={shirtImageUrls}
          onImagePress={(_, index) => setCarouselEvent(`, pressed ${index + 1}`)}
        />
      </Sample>
      <Sample name="Carousel: endless" testID="endless">
        <CarouselController width={carouselWidth} ratio="3:2" images={allImageUrls} config={{ loop: true }} />
      </Sample>
      <Sample name="Carousel: autoplay">
        <CarouselController
          width={carouselWidth}
          ratio="3:1"
          images={allImageUrls}
          config={{ autoplay: true }}
        />
      </Sample>
      <Sample name="Carousel: with a missing image, without images" style={{ flexDirection: 'row', gap: 8 }}>
        <CarouselController
          width={(carouselWidth - 8) / 2}
          images={['/dev/pictures/missing-mobileMedium.png', ...shirtImageUrls.slice(1)]}
        />
        <CarouselController width={(carouselWidth - 8) / 2} images={[]} />
      </Sample>
      <Sample name={`SwipeableRow${rowEvent}`} testID="swipeable rows" style={{ gap: 12 }}>
        {['Shirt', 'Mug'].map((name) => (
          <SwipeableRow
            key={name}
            rightActions={[
              { text: t('screens.cart.item.delete'), onPress: () => setRowEvent(`, removed ${name}`) },
            ]}
          >
            <PressableView onPress={() => setRowEvent(`, opened ${name}`)} style={{ padding: 20 }}>
              <Text style={{ color: color('text') }}>{name}</Text>
            </PressableView>
          </SwipeableRow>
        ))}
      </Sample>
      <Sample name="QrCode">
        <QrCode value="cart/5f2b-test" size={172} quietZone={5} ecl="L" />
      </Sample>
      <Sample name="Strip">
        <HorizontalScrollView testID="strip" tabIndex={0} contentContainerStyle={{ gap: 8 }}>
          {Array.from({ length: 20 }, (_, index) => (
            <View key={index.toString()} style={{ padding: 12, backgroundColor: color('light') }}>
              <Text style={{ color: color('text') }}>{`Category ${index + 1}`}</Text>
            </View>
          ))}
        </HorizontalScrollView>
      </Sample>
    </>
  );
}
