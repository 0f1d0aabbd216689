import {
  useContext,
  useEffect,
  useId,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { device } from '@/platform/device';
import { useLatest } from '@/platform/use-latest';
import { createLayerQueue, PresenterContext } from './layer-queue';

type PresentationStage = 'away' | 'presenting' | 'shown' | 'dismissing' | 'replacing';

/**
 * Milliseconds to wait for iOS to report that a modal was shown or dismissed. iOS reports nothing if it
 * ignores the modal, for example because a system sheet is closing.
 */
const EVENT_TIMEOUT = 900;
/**
 * Extra milliseconds for events that have already arrived but are not handled yet. If the JavaScript thread
 * was busy, an overdue timer can run before the event handlers.
 */
const EVENT_GRACE_PERIOD = 100;
/**
 * Returns how many milliseconds iOS needs to dismiss a modal. Use this for unmounted modals, for which iOS
 * sends no event.
 */
const getDismissalDuration = (isAnimated: boolean) => (isAnimated ? 550 : 100);

/**
 * Shows and hides a native `Modal`, and delays each change until the system can handle it. If iOS ignores the
 * modal anyway, presents a new modal.
 */
export function usePresentation(shouldPresent: boolean, isAnimated: boolean) {
  const id = useId();
  const [[fallbackQueue, nestedQueue]] = useState(() => [createLayerQueue(), createLayerQueue()] as const);
  const { queue, isOpen } = useContext(PresenterContext) ?? { queue: fallbackQueue, isOpen: true };
  const [stage, setStage] = useState<PresentationStage>('away');
  const [attempt, setAttempt] = useState(0);
  const isIos = device.os === 'ios';

  const isQueued = shouldPresent && isOpen;
  useLayoutEffect(() => (isQueued ? queue.add(id) : undefined), [isQueued, queue, id]);
  const isNextInQueue = useSyncExternalStore(queue.subscribe, () => queue.isNext(id)) && isQueued;
  // iOS can only dismiss the innermost modal, so wait until all nested modals are dismissed.
  const areNestedModalsDismissed = useSyncExternalStore(nestedQueue.subscribe, nestedQueue.isModalFree);

  const latestStateRef = useLatest({ stage, isAnimated });

  const retryTimerRef = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [eventHandlers] = useState(() => {
    const createStageHandler = (from: PresentationStage, to: PresentationStage) => () => {
      // Cancel the retry now instead of in the next render. On a busy thread, the retry timer could run
      // before that render.
      if (latestStateRef.current.stage === from) clearTimeout(retryTimerRef.current);
      setStage((previousStage) => (previousStage === from ? to : previousStage));
    };
    return {
      handleShown: createStageHandler('presenting', 'shown'),
      handleDismissed: createStageHandler('dismissing', 'away'),
    };
  });

  useLayoutEffect(() => {
    if (stage === 'away' && isNextInQueue && queue.isNext(id)) {
      queue.setPresented(id);
      setStage('presenting');
    }
    if (stage === 'presenting' && !isNextInQueue && !isIos) setStage('away');
    if (stage === 'shown' && !isNextInQueue && areNestedModalsDismissed)
      setStage(isIos ? 'dismissing' : 'away');
  }, [stage, isNextInQueue, areNestedModalsDismissed, isIos, queue, id]);

  const isUsingModal = stage !== 'away';
  useLayoutEffect(() => {
    if (!isUsingModal) return;
    return () => {
      // If the stage is not "away", this cleanup runs because the layer was unmounted.
      const isUnmounted = latestStateRef.current.stage !== 'away';
      if (!isUnmounted || !isIos) return queue.setPresented(null);
      setTimeout(() => queue.setPresented(null), getDismissalDuration(latestStateRef.current.isAnimated));
    };
  }, [isUsingModal, isIos, queue]);

  useEffect(() => {
    if (!isIos || stage === 'away' || stage === 'shown') return;
    const startRetryTimer = (delay: number, callback: () => void) => {
      retryTimerRef.current = setTimeout(callback, delay);
    };
    // If no event has arrived, replace the native modal. The new modal is presented if the layer is still
    // visible.
    const replaceModal = () => {
      setAttempt((previousAttempt) => previousAttempt + 1);
      setStage('replacing');
    };
    // iOS may have presented the old modal after all. Wait until it is dismissed, because iOS would otherwise
    // ignore the new modal.
    if (stage === 'replacing')
      startRetryTimer(getDismissalDuration(latestStateRef.current.isAnimated), () => setStage('away'));
    else startRetryTimer(EVENT_TIMEOUT, () => startRetryTimer(EVENT_GRACE_PERIOD, replaceModal));
    return () => clearTimeout(retryTimerRef.current);
  }, [stage, isIos]);

  const canPresentNestedLayers = stage === 'shown' && isNextInQueue;
  const presenter = useMemo(
    () => ({ queue: nestedQueue, isOpen: canPresentNestedLayers }),
    [nestedQueue, canPresentNestedLayers],
  );
  return { stage, attempt, presenter, ...eventHandlers };
}
