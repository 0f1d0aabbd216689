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

/** One dot per image; with many images only the dots near the current one show, and that one stays centred. */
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
        // Keyboard and screen reader users have the arrow buttons and the swipe instead.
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
