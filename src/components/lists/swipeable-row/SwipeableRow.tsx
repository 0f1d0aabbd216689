import { useCallback, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import { claimOpenRow, releaseOpenRow } from './open-row';
import { RowActions } from './RowActions';
import styles from './styles';
import type { SwipeableRowProps } from './types';

/** A threshold that is never reached, which leaves swipes to the right to the back gesture. */
const NEVER = 10_000;

/** On phones the row follows the finger on the UI thread. */
export function SwipeableRow({ rightActions = [], children }: SwipeableRowProps) {
  const row = useRef<SwipeableMethods>(null);
  const [isOpen, setOpen] = useState(false);
  const close = useCallback(() => row.current?.close(), []);
  useEffect(() => () => releaseOpenRow(close), [close]);

  return (
    <Swipeable
      ref={row}
      enabled={rightActions.length > 0}
      overshootRight={false}
      dragOffsetFromLeft={isOpen ? undefined : NEVER}
      onSwipeableOpenStartDrag={() => claimOpenRow(close)}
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
