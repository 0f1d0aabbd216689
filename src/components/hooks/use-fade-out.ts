import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

/** Returns the opacity of a row that fades out while it is being removed. */
export function useFadeOut(isRemoving: boolean) {
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    if (!isRemoving) return;
    Animated.timing(opacity, {
      toValue: 0.1,
      duration: 500,
      easing: Easing.cubic,
      useNativeDriver: true,
    }).start();
    return () => opacity.setValue(1);
  }, [opacity, isRemoving]);
  return opacity;
}
