import { createContext, type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import { PortalHost } from '@/components/overlays/portal-view';
import { announce } from '@/platform/announce';
import { TOAST_HOST, ToastView } from './ToastView';
import type { ToastMessage } from './types';

export interface ToastOptions extends Omit<ToastMessage, 'key' | 'message'> {
  /** In milliseconds. */
  duration?: number;
}

export interface Toast {
  show: (message: string, options?: ToastOptions) => void;
  /** Closes all messages, as a touch anywhere on the screen does. */
  close: () => void;
}

const USUAL_DURATION = 2000;

const ToastContext = createContext<Toast>({ show: () => {}, close: () => {} });

/** Short messages above whatever is open: `useToast().show(t('…'))`. */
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
    let count = 0;
    return {
      show(message, { duration = USUAL_DURATION, ...look } = {}) {
        count += 1;
        const key = count;
        setMessages((shown) => [...shown, { ...look, key, message }]);
        announce(message);
        const timer = setTimeout(() => {
          timers.delete(timer);
          setMessages((shown) => shown.filter((one) => one.key !== key));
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
      <PortalHost name={TOAST_HOST} />
    </ToastContext>
  );
}
