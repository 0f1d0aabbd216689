import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { MovingView } from '@/components/layout/moving-view';
import { Text } from '@/components/layout/text';
import styles from './styles';
import type { ToastMessage } from './types';

const GAP = 10;
const RISE = 25;
const ENTER = 300;
const LEAVE = 100;
const SHIFT = 200;

interface ToastColumnProps {
  rendered: readonly ToastMessage[];
  /** The rendered messages that are not leaving. */
  messages: readonly ToastMessage[];
  onGone: (message: ToastMessage) => void;
}

/** Stacks the toasts of one host around its centre and closes the gap when one leaves. */
export function ToastColumn({ rendered, messages, onGone }: ToastColumnProps) {
  const [heights, setHeights] = useState<Record<string, number>>({});
  const staying = rendered.filter((message) => messages.includes(message));
  const heightOf = ({ key }: ToastMessage) => heights[key] ?? 0;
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
      top={message.key in heights ? tops.get(message) : undefined}
      isLeaving={!tops.has(message)}
      onHeight={(height) => setHeights((before) => ({ ...before, [message.key]: height }))}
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

function Toast({ message: { message, type, state }, top, isLeaving, onHeight, onGone }: ToastProps) {
  const lastTop = useRef(top);
  if (top !== undefined) lastTop.current = top;
  const y = lastTop.current;
  const [hasEntered, setHasEntered] = useState(false);

  const wasNeverSeen = isLeaving && y === undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: reported once
  useEffect(() => {
    if (wasNeverSeen) onGone();
  }, [wasNeverSeen]);

  const sheet = styles({ type, state });
  const toast = (
    <View
      pointerEvents="none"
      style={sheet.toast}
      onLayout={(event) => onHeight(event.nativeEvent.layout.height)}
    >
      <Text style={sheet.text}>{message}</Text>
    </View>
  );
  if (y === undefined) return <View style={[sheet.row, sheet.unmeasured]}>{toast}</View>;
  const away = { opacity: 0, y: y - RISE };
  return (
    <MovingView
      from={away}
      at={isLeaving ? away : { y }}
      duration={isLeaving ? LEAVE : hasEntered ? SHIFT : ENTER}
      onEnd={() => (isLeaving ? onGone() : setHasEntered(true))}
      pointerEvents="none"
      style={sheet.row}
    >
      {toast}
    </MovingView>
  );
}
