import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { MovingView } from '@/components/layout/moving-view';
import styles from './styles';

const DOT_WIDTH = 22;
const MAX_VISIBLE_DOTS = 4;

interface DotsProps {
  count: number;
  index: number;
  width: number;
  onPress: (index: number) => void;
}

/**
 * Shows one dot per image. If there are more than four, only the dots near the active dot are visible, and
 * the active dot stays centred.
 */
export function Dots({ count, index, width, onPress }: DotsProps) {
  if (count < 2) return null;
  const showsAllDots = count <= MAX_VISIBLE_DOTS;
  const getDotStyle = (distance: number) => {
    if (distance === 0) return styles().activeDot;
    if (showsAllDots) return styles().inactiveDot;
    return [styles().largeDot, styles().smallDot][distance - 1] ?? styles().invisibleDot;
  };
  const dots = [...Array(count).keys()].map((position) => {
    const distance = Math.abs(position - index);
    return (
      <PressableView
        key={position}
        // Hide the dots from keyboard and screen reader users, who can press the arrow buttons or swipe
        // instead.
        accessible={false}
        tabIndex={-1}
        role="none"
        disabled={!showsAllDots && distance > 2}
        hitSlop={{ top: 12, bottom: 12 }}
        onPress={() => onPress(position)}
        style={styles().dotBox}
      >
        <View style={getDotStyle(distance)} />
      </PressableView>
    );
  });
  return (
    <View pointerEvents="box-none" style={styles({ width }).dots}>
      {showsAllDots ? (
        dots
      ) : (
        <MovingView pose={{ x: -DOT_WIDTH * index }} duration={300} style={styles().row}>
          {dots}
        </MovingView>
      )}
    </View>
  );
}
