import { useEffect, useReducer, useRef, useState } from 'react';
import { View } from 'react-native';
import { MovingView } from '@/components/layout/moving-view';
import { Text } from '@/components/layout/text';
import { useWindow } from '@/platform/window';
import styles from './styles';
import type { ToastMessage } from './types';

const GAP = 10;
const RISE = 25;
const ENTER = 300;
const LEAVE = 100;
const SHIFT = 200;

/**
 * The measured heights. They are kept outside the component, because a toast goes on in the host beneath when its sheet or
 * page closes, and must not appear there anew.
 */
const heights = new WeakMap<ToastMessage, number>();

interface ToastColumnProps {
  rendered: readonly ToastMessage[];
  /** The rendered messages that are not leaving. */
  messages: readonly ToastMessage[];
  onGone: (message: ToastMessage) => void;
  onUnmount: () => void;
}

/** Stacks the toasts of one host around its centre and closes the gap when one leaves. */
export function ToastColumn({ rendered, messages, onGone, onUnmount }: ToastColumnProps) {
  const latest = useRef(onUnmount);
  latest.current = onUnmount;
  useEffect(() => () => latest.current(), []);
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const staying = rendered.filter((message) => messages.includes(message));
  const heightOf = (message: ToastMessage) => heights.get(message) ?? 0;
  const total = staying.reduce((sum, message) => sum + heightOf(message) + GAP, -GAP);

  let top = -total / 2;
  const tops = new Map<ToastMessage, number>();
  for (const message of staying) {
    tops.set(message, top);
    top += heightOf(message) + GAP;
  }
  return rendered.map((message) => (
    <Toast
      key={message.key}
      message={message}
      top={heights.has(message) ? tops.get(message) : undefined}
      isLeaving={!tops.has(message)}
      onHeight={(height) => {
        heights.set(message, height);
        redraw();
      }}
      onGone={() => onGone(message)}
    />
  ));
}

interface ToastProps {
  message: ToastMessage;
  /** Undefined until the toast has been measured. */
  top?: number;
  isLeaving: boolean;
  onHeight: (height: number) => void;
  onGone: () => void;
}

function Toast({
  message: { message, type, state, hostName },
  top,
  isLeaving,
  onHeight,
  onGone,
}: ToastProps) {
  const lastTop = useRef(top);
  if (top !== undefined) lastTop.current = top;
  const y = lastTop.current;
  // One that comes from another host has its height already.
  const [hasEntered, setHasEntered] = useState(top !== undefined);

  const wasNeverSeen = isLeaving && y === undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: reported once
  useEffect(() => {
    if (wasNeverSeen) onGone();
  }, [wasNeverSeen]);

  const sheet = styles({ type, state });
  // The host above the tab bar is lower than the others, but a toast that moves there must not jump.
  const { height } = useWindow();
  const row = [sheet.row, !hostName && { top: height / 2 }];
  const toast = (
    <View
      pointerEvents="none"
      style={sheet.toast}
      onLayout={(event) => onHeight(event.nativeEvent.layout.height)}
    >
      <Text style={sheet.text}>{message}</Text>
    </View>
  );
  if (y === undefined) return <View style={[row, sheet.unmeasured]}>{toast}</View>;
  const away = { opacity: 0, y: y - RISE };
  return (
    <MovingView
      from={hasEntered ? undefined : away}
      at={isLeaving ? away : { y }}
      duration={isLeaving ? LEAVE : hasEntered ? SHIFT : ENTER}
      onEnd={() => (isLeaving ? onGone() : setHasEntered(true))}
      pointerEvents="none"
      style={row}
    >
      {toast}
    </MovingView>
  );
}
