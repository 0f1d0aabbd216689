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
import { createLayerQueue, PresenterContext } from './layer-queue';

type Stage = 'away' | 'presenting' | 'shown' | 'dismissing' | 'replacing';

/** iOS also refuses a modal while a system sheet is closing, and sends no event then. */
const EVENT_TIMEOUT = 900;
/** After a busy spell of the JavaScript thread, an overdue timer can run before a native event that is waiting. */
const GRACE = 100;
/** How long iOS takes to dismiss a modal; it reports nothing for one that is unmounted. */
const dismissalTime = (isAnimated: boolean) => (isAnimated ? 550 : 100);

/** Leads a native `Modal` through its stages, so that it presents and dismisses only when the system accepts that. */
export function usePresentation(isWanted: boolean, isAnimated: boolean) {
  const id = useId();
  const [[ownQueue, innerQueue]] = useState(() => [createLayerQueue(), createLayerQueue()] as const);
  const { queue, isOpen } = useContext(PresenterContext) ?? { queue: ownQueue, isOpen: true };
  const [stage, setStage] = useState<Stage>('away');
  const [attempt, setAttempt] = useState(0);
  const isIos = device.os === 'ios';

  const wantsTurn = isWanted && isOpen;
  useLayoutEffect(() => (wantsTurn ? queue.join(id) : undefined), [wantsTurn, queue, id]);
  const hasTurn = useSyncExternalStore(queue.subscribe, () => queue.isNext(id)) && wantsTurn;
  // iOS dismisses only the inner one of two nested modals, so the inner one must go first.
  const isInnerFree = useSyncExternalStore(innerQueue.subscribe, innerQueue.isFree);

  const latest = useRef({ stage, isAnimated });
  latest.current = { stage, isAnimated };

  const retry = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [actions] = useState(() => {
    const report = (from: Stage, to: Stage) => () => {
      // On a busy thread the retry would otherwise come before the render that cancels it.
      if (latest.current.stage === from) clearTimeout(retry.current);
      setStage((last) => (last === from ? to : last));
    };
    return { shown: report('presenting', 'shown'), dismissed: report('dismissing', 'away') };
  });

  useLayoutEffect(() => {
    if (stage === 'away' && hasTurn && queue.isNext(id)) {
      queue.hold(id);
      setStage('presenting');
    }
    if (stage === 'presenting' && !hasTurn && !isIos) setStage('away');
    if (stage === 'shown' && !hasTurn && isInnerFree) setStage(isIos ? 'dismissing' : 'away');
  }, [stage, hasTurn, isInnerFree, isIos, queue, id]);

  const isHolding = stage !== 'away';
  useLayoutEffect(() => {
    if (!isHolding) return;
    return () => {
      const isUnmounted = latest.current.stage !== 'away';
      if (!isUnmounted || !isIos) return queue.hold(null);
      setTimeout(() => queue.hold(null), dismissalTime(latest.current.isAnimated));
    };
  }, [isHolding, isIos, queue]);

  useEffect(() => {
    if (!isIos || stage === 'away' || stage === 'shown') return;
    const after = (delay: number, run: () => void) => {
      retry.current = setTimeout(run, delay);
    };
    // No event has come: the native modal is replaced, and presented again if it is still wanted.
    const replace = () => {
      setAttempt((last) => last + 1);
      setStage('replacing');
    };
    // The replaced modal may have been presented after all, and iOS refuses the next one until it has gone.
    if (stage === 'replacing') after(dismissalTime(latest.current.isAnimated), () => setStage('away'));
    else after(EVENT_TIMEOUT, () => after(GRACE, replace));
    return () => clearTimeout(retry.current);
  }, [stage, isIos]);

  const hostsLayers = stage === 'shown' && hasTurn;
  const presenter = useMemo(() => ({ queue: innerQueue, isOpen: hostsLayers }), [innerQueue, hostsLayers]);
  return { stage, attempt, presenter, ...actions };
}
