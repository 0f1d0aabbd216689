import { useEffect, useReducer, useRef, useState } from 'react';
import { View } from 'react-native';
import { MovingView } from '@/components/layout/moving-view';
import { Text } from '@/components/layout/text';
import { useLatest } from '@/platform/use-latest';
import { useWindow } from '@/platform/window';
import styles from './styles';
import type { ToastMessage } from './types';

const GAP = 10;
const ENTER_OFFSET = 25;
const ENTER_DURATION = 300;
const EXIT_DURATION = 100;
const MOVE_DURATION = 200;

/**
 * The measured heights of the toasts. Keep them outside the component. When a sheet or page closes, its
 * toasts move to the host below, and would play their enter animation again if their heights were lost.
 */
const measuredHeights = new WeakMap<ToastMessage, number>();

interface ToastColumnProps {
  renderedMessages: readonly ToastMessage[];
  /**
   * The messages that have not expired. Rendered messages that are missing here play their exit animation.
   */
  messages: readonly ToastMessage[];
  onExited: (message: ToastMessage) => void;
  onUnmount: () => void;
}

/**
 * Stacks the toasts of one host around the centre of the window, and closes the gap when a toast disappears.
 */
export function ToastColumn({ renderedMessages, messages, onExited, onUnmount }: ToastColumnProps) {
  const onUnmountRef = useLatest(onUnmount);
  useEffect(() => () => onUnmountRef.current(), []);
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  const remainingMessages = renderedMessages.filter((message) => messages.includes(message));
  const getMeasuredHeight = (message: ToastMessage) => measuredHeights.get(message) ?? 0;
  const totalHeight = remainingMessages.reduce(
    (sum, message) => sum + getMeasuredHeight(message) + GAP,
    -GAP,
  );

  let top = -totalHeight / 2;
  const topPositions = new Map<ToastMessage, number>();
  for (const message of remainingMessages) {
    topPositions.set(message, top);
    top += getMeasuredHeight(message) + GAP;
  }
  return renderedMessages.map((message) => (
    <ToastItem
      key={message.key}
      message={message}
      top={measuredHeights.has(message) ? topPositions.get(message) : undefined}
      isExiting={!topPositions.has(message)}
      onMeasure={(height) => {
        measuredHeights.set(message, height);
        rerender();
      }}
      onExited={() => onExited(message)}
    />
  ));
}

interface ToastItemProps {
  message: ToastMessage;
  /** The vertical position, or undefined until the toast has been measured. */
  top?: number;
  isExiting: boolean;
  onMeasure: (height: number) => void;
  onExited: () => void;
}

function ToastItem({
  message: { message, type, state, hostName },
  top,
  isExiting,
  onMeasure,
  onExited,
}: ToastItemProps) {
  const lastTopRef = useRef(top);
  if (top !== undefined) lastTopRef.current = top;
  const y = lastTopRef.current;
  // A toast that comes from another host has already been measured, so skip its enter animation.
  const [hasEntered, setHasEntered] = useState(top !== undefined);

  const wasNeverVisible = isExiting && y === undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: reported once
  useEffect(() => {
    if (wasNeverVisible) onExited();
  }, [wasNeverVisible]);

  const sheet = styles({ type, state });
  // Centre the toast in the window. The host above the tab bar is shorter than the others, so a toast that is
  // centred in its host would jump when it moves to a host with another height.
  const { height } = useWindow();
  const rowStyle = [sheet.row, !hostName && { top: height / 2 }];
  const toastElement = (
    <View
      pointerEvents="none"
      style={sheet.toast}
      onLayout={(event) => onMeasure(event.nativeEvent.layout.height)}
    >
      <Text style={sheet.text}>{message}</Text>
    </View>
  );
  if (y === undefined) return <View style={[rowStyle, sheet.unmeasured]}>{toastElement}</View>;
  const hiddenPose = { opacity: 0, y: y - ENTER_OFFSET };
  return (
    <MovingView
      initialPose={hasEntered ? undefined : hiddenPose}
      pose={isExiting ? hiddenPose : { y }}
      duration={isExiting ? EXIT_DURATION : hasEntered ? MOVE_DURATION : ENTER_DURATION}
      onEnd={() => (isExiting ? onExited() : setHasEntered(true))}
      pointerEvents="none"
      style={rowStyle}
    >
      {toastElement}
    </MovingView>
  );
}
