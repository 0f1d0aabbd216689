import { alertQueue } from '../alert/queue';
import { addHandler, pressBack as press } from './handlers';
import type { Back } from './types';

export const onBackKey: Back['onBackKey'] = addHandler;

// Only a button closes an alert, whatever has opened beneath it meanwhile.
export const pressBack: Back['pressBack'] = () => alertQueue.current() !== null || press();

// A field that can open a list or a calendar of the browser: Escape closes that first.
const openField = globalThis.CSS?.supports?.('selector(:open)')
  ? ':open'
  : 'select, input[list], input[type^=date], input[type=time], input[type=month]';

const isOpen = (target: EventTarget | null) => target instanceof HTMLElement && target.matches(openField);

const isTypedInto = (target: EventTarget | null) =>
  target instanceof HTMLElement && target.matches('input, textarea');

export const onEscape: Back['onEscape'] = (listener) => {
  const hear = (event: KeyboardEvent) => {
    const { key, isComposing, target } = event;
    if (key !== 'Escape' || isComposing || isOpen(target)) return;
    // In a text field Escape closes a layer but never leaves the screen, which would lose the typed text.
    const act = isTypedInto(target) ? pressBack : listener;
    setTimeout(() => event.defaultPrevented || act());
  };
  // In the capture phase, since React Native's text fields stop the propagation of key events.
  window.addEventListener('keydown', hear, true);
  return () => window.removeEventListener('keydown', hear, true);
};
