import { pressBack } from '@/platform/back';
import type { ConnectHistory } from './types';

/** The state stored with each history entry; it survives a reload. */
interface Entry {
  /** How many of the application's entries precede it. */
  step: number;
  /** Their URLs. */
  trail?: readonly string[];
}

const entry = (): Entry => window.history.state ?? { step: 0 };
const here = () => entry().step ?? 0;

// A browser keeps 50 entries and sends no event when asked to go back further.
const HISTORY_TIMEOUT = 1000;

/**
 * Keeps the browser's history in step with the application: one entry for each step back, after the entry
 * that opened the page. The browser's back button then acts like a phone's back key, and never returns to a
 * closed screen.
 */
export const connectHistory: ConnectHistory = (application) => {
  const { history, location } = window;
  const shown = () => location.pathname + location.search;
  let travelling: ReturnType<typeof setTimeout> | undefined;

  function travel(by: number) {
    travelling = setTimeout(() => {
      history.replaceState({ step: application.getDepth() }, '');
      arrive();
    }, HISTORY_TIMEOUT);
    history.go(by);
  }

  function arrive() {
    clearTimeout(travelling);
    travelling = undefined;
    update();
  }

  function update() {
    const steps = application.getDepth();
    if (travelling || steps === undefined) return;
    if (here() > steps) return travel(steps - here());
    const addresses = application.getUrls();
    const before = shown();
    const isAdded = here() < steps;
    for (let step = here(); step <= steps; step++) {
      const next: Entry = { step, trail: addresses.slice(0, step) };
      if (step > here()) history.pushState(next, '', addresses[step]);
      else history.replaceState(next, '', addresses[step]);
    }
    // In a low window the whole page scrolls, and a screen begins at its top.
    if (isAdded || shown() !== before) document.documentElement.scrollTop = 0;
  }

  function hear() {
    if (travelling) return arrive();
    const by = here() - (application.getDepth() ?? here());
    // The forward button; a screen without a URL of its own cannot be reopened by it.
    const isElsewhere =
      by > 0 && new URL(application.getUrls().at(-1)!, location.href).href !== location.href;
    if (isElsewhere) application.open(shown());
    for (let step = by; step < 0; step++) if (!pressBack()) application.back();
    update();
  }

  window.addEventListener('popstate', hear);
  if (entry().trail) application.restoreBackStack(entry().trail!);
  // It waits until the application is ready, as every link does.
  application.open(shown());
  return {
    update,
    disconnect() {
      clearTimeout(travelling);
      window.removeEventListener('popstate', hear);
    },
  };
};
