import { useCallback, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import { registerOpenRow, unregisterOpenRow } from './open-row';
import { RowActions } from './RowActions';
import styles from './styles';
import type { SwipeableRowProps } from './types';

/**
 * A distance that no drag reaches. It makes a closed row ignore swipes to the right, so that they trigger the
 * back gesture.
 */
const UNREACHABLE_OFFSET = 10_000;

/**
 * The native version of the row. It runs on the UI thread, so it follows the finger even while the JavaScript
 * thread is busy.
 */
export function SwipeableRow({ rightActions = [], children }: SwipeableRowProps) {
  const swipeableRef = useRef<SwipeableMethods>(null);
  const [isOpen, setOpen] = useState(false);
  const close = useCallback(() => swipeableRef.current?.close(), []);
  useEffect(() => () => unregisterOpenRow(close), [close]);

  return (
    <Swipeable
      ref={swipeableRef}
      enabled={rightActions.length > 0}
      overshootRight={false}
      dragOffsetFromLeft={isOpen ? undefined : UNREACHABLE_OFFSET}
      onSwipeableOpenStartDrag={() => registerOpenRow(close)}
      onSwipeableWillOpen={() => setOpen(true)}
      onSwipeableWillClose={() => setOpen(false)}
      childrenContainerStyle={styles().content}
      renderRightActions={() => (
        <View aria-hidden={!isOpen} style={styles().actions}>
          <RowActions actions={rightActions} onClose={close} />
        </View>
      )}
    >
      {children}
    </Swipeable>
  );
}
