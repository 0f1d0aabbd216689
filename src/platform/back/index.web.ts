import { addHandler, pressBack as press } from './handlers';
import type { Back } from './types';

export const onBackKey: Back['onBackKey'] = addHandler;

export const pressBack: Back['pressBack'] = press;

// A field that can open a list or a calendar of the browser: Escape closes that first.
const openField = globalThis.CSS?.supports?.('selector(:open)')
  ? ':open'
  : 'select, input[list], input[type^=date], input[type=time], input[type=month]';

const isOpen = (target: EventTarget | null) => target instanceof HTMLElement && target.matches(openField);

export const onEscape: Back['onEscape'] = (listener) => {
  const hear = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' || event.defaultPrevented || event.isComposing || isOpen(event.target)) return;
    event.preventDefault();
    listener();
  };
  window.addEventListener('keydown', hear);
  return () => window.removeEventListener('keydown', hear);
};
