import { createContext, createElement, type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import { Platform } from 'react-native';
import { getNativeState } from './native-state';

interface Presenter {
  /**
   * The `performance.now()` time until which a modal is opening, open or closing. Uses the clock instead of a
   * timer, because a phone continues the transition while the JavaScript thread is busy.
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
 * Replaces the native view of React Native's `Modal`. As on iOS, opening and closing take time, and a view
 * controller can present only one modal at a time. It ignores any other modal and doesn't retry it.
 */
export function ModalHost({ children, ...props }: ModalHostProps) {
  const presenter = useContext(PresenterContext);
  const [childPresenter] = useState<Presenter>({ busyUntil: 0, isReady: false });
  const [isPresented, setPresented] = useState(false);
  const propsRef = useRef(props);
  propsRef.current = props;

  useEffect(() => {
    if (!props.visible) return;
    const isIos = Platform.OS === 'ios';
    const duration = isIos && propsRef.current.animationType !== 'none' ? 60 : 5;
    if (isIos && (isBusy(presenter) || !presenter.isReady)) {
      getNativeState().errors.push(
        'iOS ignores a modal that opens while another modal is opening, open or closing.',
      );
      return;
    }
    presenter.busyUntil = Number.POSITIVE_INFINITY;
    const openTimer = setTimeout(() => {
      childPresenter.isReady = true;
      setPresented(true);
      propsRef.current.onShow?.();
    }, duration);
    return () => {
      if (isIos && isBusy(childPresenter) && !propsRef.current.visible)
        getNativeState().errors.push(
          'iOS dismisses only the inner modal if two nested modals close at once.',
        );
      clearTimeout(openTimer);
      childPresenter.isReady = false;
      setPresented(false);
      presenter.busyUntil = performance.now() + duration;
      setTimeout(() => propsRef.current.onDismiss?.(), duration);
    };
  }, [props.visible, presenter, childPresenter]);

  return createElement(
    'Modal',
    { ...props, isPresented },
    createElement(PresenterContext, { value: childPresenter }, children),
  );
}
