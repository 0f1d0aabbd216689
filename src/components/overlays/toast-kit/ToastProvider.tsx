import { createContext, type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import { PortalHost } from '@/components/overlays/portal-view';
import { announce } from '@/platform/announce';
import { TOAST_HOST_NAME, ToastView } from './ToastView';
import type { ToastMessage } from './types';

export interface ToastOptions extends Omit<ToastMessage, 'key' | 'message'> {
  /** How long to show the message, in milliseconds. */
  duration?: number;
}

export interface Toast {
  show: (message: string, options?: ToastOptions) => void;
  /** Closes all messages, as a touch anywhere on the screen does. */
  close: () => void;
}

const DEFAULT_DURATION = 2000;

const ToastContext = createContext<Toast>({ show: () => {}, close: () => {} });

/**
 * Returns the functions that show and close short messages above everything else, for example
 * `useToast().show(t('…'))`.
 */
export const useToast = () => useContext(ToastContext);

export function ToastProvider({ children }: { children: ReactNode }) {
  const [messages, setMessages] = useState<readonly ToastMessage[]>([]);
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>()).current;
  useEffect(
    () => () => {
      for (const timer of timers) clearTimeout(timer);
    },
    [timers],
  );

  const [toast] = useState<Toast>(() => {
    let lastKey = 0;
    return {
      show(message, { duration = DEFAULT_DURATION, ...messageOptions } = {}) {
        lastKey += 1;
        const key = lastKey;
        setMessages((previousMessages) => [...previousMessages, { ...messageOptions, key, message }]);
        announce(message);
        const timer = setTimeout(() => {
          timers.delete(timer);
          setMessages((previousMessages) => previousMessages.filter((item) => item.key !== key));
        }, duration);
        timers.add(timer);
      },
      close: () => setMessages([]),
    };
  });

  return (
    <ToastContext value={toast}>
      {children}
      <ToastView messages={messages} onClose={toast.close} />
      <PortalHost name={TOAST_HOST_NAME} />
    </ToastContext>
  );
}
