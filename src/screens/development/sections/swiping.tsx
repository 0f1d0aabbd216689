/*
 * Renders samples of the carousel and the strip for the development screen. The carousels cover
 * plain paging, endless autoplay, a failing first image followed by two good ones, and an empty
 * list. Only the first sample has state, which shows that a press reports the right image.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import CarouselController from '@/components/carousel';
import { Strip } from '@/components/strip';
import { color } from '@/theme';
import { Sample } from '../Sample';

/**
 * 'shirt-indigo-1' becomes '/dev/pictures/shirt-indigo-1-mobileMedium.png'. `map` also passes an
 * index, which this function ignores.
 */
const picture = (name: string) => `/dev/pictures/${name}-mobileMedium.png`;
const shirts = ['shirt-indigo-1', 'shirt-indigo-2', 'shirt-indigo-3'].map(picture);
/**
 * Eight images: the three shirts and five others.
 */
const many = [
  ...shirts,
  ...['mug-yellow-1', 'mug-yellow-2', 'bowl-indigo-1', 'jumper-indigo-1', 'beanie-coral-1'].map(picture),
];

export function Swiping() {
  // A suffix for the name of the first sample. It is empty until a press, and pressing the image
  // at index 0 makes it ', pressed 1'.
  const [pressed, setPressed] = useState('');
  return (
    <>
      <Sample name={`Carousel: three images${pressed}`}>
        <CarouselController
          width={358}
          ratio="3:2"
          images={shirts}
          onImagePress={(_, index) => setPressed(`, pressed ${index + 1}`)}
        />
      </Sample>
      <Sample name="many, without end, by itself">
        <CarouselController
          width={358}
          ratio="3:2"
          images={many}
          config={{ loop: true, autoplay: true, autoplayInterval: 4000 }}
        />
      </Sample>
      <Sample name="one that fails, none at all" style={{ flexDirection: 'row', gap: 8 }}>
        <CarouselController
          width={175}
          images={['/dev/pictures/missing-mobileMedium.png', ...shirts.slice(1)]}
        />
        <CarouselController width={175} images={[]} />
      </Sample>
      <Sample name="Strip">
        <Strip testID="strip" contentContainerStyle={{ gap: 8 }}>
          {Array.from({ length: 20 }, (_, index) => (
            <View key={index.toString()} style={{ padding: 12, backgroundColor: color('light') }}>
              <Text style={{ color: color('text') }}>{`Category ${index + 1}`}</Text>
            </View>
          ))}
        </Strip>
      </Sample>
    </>
  );
}
