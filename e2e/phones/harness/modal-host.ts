import { createContext, createElement, type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import { Platform } from 'react-native';
import { getNativeState } from './native-state';

interface Presenter {
  /**
   * Until when it has a modal that is opening, open or closing. By the clock, since a phone goes on with that while the
   * JavaScript thread is busy.
   */
  busyUntil: number;
  isReady: boolean;
}

const isBusy = ({ busyUntil }: Presenter) => performance.now() < busyUntil;

interface ModalHostProps {
  visible: boolean;
  animationType: string;
  onShow?: () => void;
  onDismiss?: () => void;
  children: ReactNode;
}

const PresenterContext = createContext<Presenter>({ busyUntil: 0, isReady: true });

/**
 * The native view behind React Native's `Modal`. As on iOS, opening and closing take time, and a view controller
 * presents one modal at a time: another one is refused and never tried again.
 */
export function ModalHost({ children, ...props }: ModalHostProps) {
  const presenter = useContext(PresenterContext);
  const [own] = useState<Presenter>({ busyUntil: 0, isReady: false });
  const [isPresented, setPresented] = useState(false);
  const latest = useRef(props);
  latest.current = props;

  useEffect(() => {
    if (!props.visible) return;
    const isIos = Platform.OS === 'ios';
    const duration = isIos && latest.current.animationType !== 'none' ? 60 : 5;
    if (isIos && (isBusy(presenter) || !presenter.isReady)) {
      getNativeState().errors.push(
        'iOS refuses to present a modal while another one is opening, open or closing.',
      );
      return;
    }
    presenter.busyUntil = Number.POSITIVE_INFINITY;
    const opening = setTimeout(() => {
      own.isReady = true;
      setPresented(true);
      latest.current.onShow?.();
    }, duration);
    return () => {
      if (isIos && isBusy(own) && !latest.current.visible)
        getNativeState().errors.push('iOS dismisses only the inner one of two nested modals.');
      clearTimeout(opening);
      own.isReady = false;
      setPresented(false);
      presenter.busyUntil = performance.now() + duration;
      setTimeout(() => latest.current.onDismiss?.(), duration);
    };
  }, [props.visible, presenter, own]);

  return createElement(
    'Modal',
    { ...props, isPresented },
    createElement(PresenterContext, { value: own }, children),
  );
}
