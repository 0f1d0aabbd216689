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

const getPictureUrl = (name: string) => `/dev/pictures/${name}-mobileMedium.png`;
const shirtImages = ['shirt-indigo-1', 'shirt-indigo-2', 'shirt-indigo-3'].map(getPictureUrl);
const allImages = [
  ...shirtImages,
  ...['mug-yellow-1', 'mug-yellow-2', 'bowl-indigo-1', 'jumper-indigo-1', 'beanie-coral-1'].map(
    getPictureUrl,
  ),
];

export function Swiping() {
  const width = useWindow().width - 32;
  const [carouselEvent, setCarouselEvent] = useState('');
  const [rowEvent, setRowEvent] = useState('');
  return (
    <>
      <Sample name={`Carousel: three images${carouselEvent}`}>
        <CarouselController
          width={width}
          ratio="3:2"
          images={shirtImages}
          onImagePress={(_, index) => setCarouselEvent(`, pressed ${index + 1}`)}
        />
      </Sample>
      <Sample name="Carousel: endless" testID="endless">
        <CarouselController width={width} ratio="3:2" images={allImages} config={{ loop: true }} />
      </Sample>
      <Sample name="Carousel: autoplay">
        <CarouselController width={width} ratio="3:1" images={allImages} config={{ autoplay: true }} />
      </Sample>
      <Sample name="Carousel: with a missing image, without images" style={{ flexDirection: 'row', gap: 8 }}>
        <CarouselController
          width={(width - 8) / 2}
          images={['/dev/pictures/missing-mobileMedium.png', ...shirtImages.slice(1)]}
        />
        <CarouselController width={(width - 8) / 2} images={[]} />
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
