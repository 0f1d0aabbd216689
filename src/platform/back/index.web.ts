import { alertQueue } from '../alert/queue';
import { addBackHandler, pressBack as press } from './handlers';
import type { Back } from './types';

export const onBackKey: Back['onBackKey'] = addBackHandler;

// Ignore the back button while an alert is open. Only the alert's own buttons may close it, and layers below
// it must stay open too.
export const pressBack: Back['pressBack'] = () => alertQueue.current() !== null || press();

// Matches fields whose native list or calendar is open, because Escape closes that first. Older browsers
// don't support `:open`. There, all fields with a native list or calendar match, even if it is closed.
const OPEN_FIELD_SELECTOR = globalThis.CSS?.supports?.('selector(:open)')
  ? ':open'
  : 'select, input[list], input[type^=date], input[type=time], input[type=month]';

const isOpenField = (target: EventTarget | null) =>
  target instanceof HTMLElement && target.matches(OPEN_FIELD_SELECTOR);

const isTextField = (target: EventTarget | null) =>
  target instanceof HTMLElement && target.matches('input, textarea');

export const onEscape: Back['onEscape'] = (listener) => {
  const onKeyDown = (event: KeyboardEvent) => {
    const { key, isComposing, target } = event;
    if (key !== 'Escape' || isComposing || isOpenField(target)) return;
    // In a text field, Escape closes a layer but never leaves the screen, because the typed text would be
    // lost.
    const handleEscape = isTextField(target) ? pressBack : listener;
    setTimeout(() => event.defaultPrevented || handleEscape());
  };
  // Listen in the capture phase, because React Native's text fields stop the propagation of key events.
  window.addEventListener('keydown', onKeyDown, true);
  return () => window.removeEventListener('keydown', onKeyDown, true);
};
