import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { MovingView } from '@/components/layout/moving-view';
import styles from './styles';

const DOT = 22;
const FEW = 4;

interface DotsProps {
  count: number;
  index: number;
  width: number;
  onPress: (index: number) => void;
}

/** One dot for each image; of many only those near the present one, which stays in the middle. */
export function Dots({ count, index, width, onPress }: DotsProps) {
  if (count < 2) return null;
  const isFew = count <= FEW;
  const lookOf = (distance: number) => {
    if (distance === 0) return styles().active;
    if (isFew) return styles().inactive;
    return [styles().large, styles().small][distance - 1] ?? styles().invisible;
  };
  const dots = [...Array(count).keys()].map((place) => {
    const distance = Math.abs(place - index);
    return (
      <PressableView
        key={place}
        // Keys and screen readers have the buttons and the swipe.
        accessible={false}
        tabIndex={-1}
        role="none"
        disabled={!isFew && distance > 2}
        hitSlop={{ top: 12, bottom: 12 }}
        onPress={() => onPress(place)}
        style={styles().dotBox}
      >
        <View style={lookOf(distance)} />
      </PressableView>
    );
  });
  return (
    <View pointerEvents="box-none" style={styles({ width }).dots}>
      {isFew ? (
        dots
      ) : (
        <MovingView at={{ x: -DOT * index }} duration={300} style={styles().row}>
          {dots}
        </MovingView>
      )}
    </View>
  );
}
