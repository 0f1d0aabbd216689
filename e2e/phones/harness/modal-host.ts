import { createContext, createElement, type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import { Platform } from 'react-native';
import { getNativeState } from './native-state';

/** A view controller that can present a modal. */
interface Presenter {
  /**
   * When the presented modal will have finished closing, in `performance.now()` time. Infinity while it is
   * open. Don't use a timer instead: it would fire late if the JavaScript thread is busy.
   */
  busyUntil: number;
  /** Whether the view controller itself has finished opening. Until then, it can't present a modal. */
  hasAppeared: boolean;
}

const isBusy = ({ busyUntil }: Presenter) => performance.now() < busyUntil;

interface ModalHostProps {
  visible: boolean;
  animationType: string;
  onShow?: () => void;
  onDismiss?: () => void;
  children: ReactNode;
}

const PresenterContext = createContext<Presenter>({ busyUntil: 0, hasAppeared: true });

/**
 * Replaces the native view of React Native's `Modal`, including its transitions. On iOS, a view controller
 * can present only one modal at a time and ignores any other modal. This component reports every ignored
 * modal as an error.
 */
export function ModalHost({ children, ...props }: ModalHostProps) {
  const presenter = useContext(PresenterContext);
  const [childPresenter] = useState<Presenter>({ busyUntil: 0, hasAppeared: false });
  const [isPresented, setPresented] = useState(false);
  const propsRef = useRef(props);
  propsRef.current = props;

  useEffect(() => {
    if (!props.visible) return;
    const isIos = Platform.OS === 'ios';
    const transitionDuration = isIos && propsRef.current.animationType !== 'none' ? 60 : 5;
    if (isIos && (isBusy(presenter) || !presenter.hasAppeared)) {
      getNativeState().errors.push(
        'iOS ignores a modal that opens while another modal is opening, open or closing.',
      );
      return;
    }
    presenter.busyUntil = Number.POSITIVE_INFINITY;
    const openTimer = setTimeout(() => {
      childPresenter.hasAppeared = true;
      setPresented(true);
      propsRef.current.onShow?.();
    }, transitionDuration);
    return () => {
      if (isIos && isBusy(childPresenter) && !propsRef.current.visible)
        getNativeState().errors.push(
          'iOS dismisses only the inner modal if two nested modals close at once.',
        );
      clearTimeout(openTimer);
      childPresenter.hasAppeared = false;
      setPresented(false);
      presenter.busyUntil = performance.now() + transitionDuration;
      setTimeout(() => propsRef.current.onDismiss?.(), transitionDuration);
    };
  }, [props.visible, presenter, childPresenter]);

  return createElement(
    'Modal',
    { ...props, isPresented },
    createElement(PresenterContext, { value: childPresenter }, children),
  );
}
