import { pressBack } from '@/platform/back';
import type { Follow } from './types';

/** What the browser keeps with each entry, also when the page is loaded again. */
interface Entry {
  /** How many of ours lie before it. */
  step: number;
  /** Their addresses. */
  trail?: readonly string[];
}

const entry = (): Entry => window.history.state ?? { step: 0 };
const here = () => entry().step ?? 0;

// A browser keeps 50 entries, and says nothing when an older one is asked for.
const HISTORY_TIMEOUT = 1000;

/**
 * Keeps the browser's history equal to the application: one entry for each step back that it can make, all
 * after the one with which the page was opened. So the browser's back button does what the back key of a phone
 * does, and nothing leads back into what has been closed.
 */
export const follow: Follow = (application) => {
  const { history, location } = window;
  const shown = () => location.pathname + location.search;
  let travelling: ReturnType<typeof setTimeout> | undefined;

  function travel(by: number) {
    travelling = setTimeout(() => {
      history.replaceState({ step: application.steps() }, '');
      arrive();
    }, HISTORY_TIMEOUT);
    history.go(by);
  }

  function arrive() {
    clearTimeout(travelling);
    travelling = undefined;
    settle();
  }

  function settle() {
    const steps = application.steps();
    if (travelling || steps === undefined) return;
    if (here() > steps) return travel(steps - here());
    const addresses = application.addresses();
    for (let step = here(); step <= steps; step++) {
      const next: Entry = { step, trail: addresses.slice(0, step) };
      if (step > here()) history.pushState(next, '', addresses[step]);
      else history.replaceState(next, '', addresses[step]);
    }
  }

  function hear() {
    if (travelling) return arrive();
    const by = here() - (application.steps() ?? here());
    // Forward again; but what had no address of its own cannot be opened by it.
    const isElsewhere =
      by > 0 && new URL(application.addresses().at(-1)!, location.href).href !== location.href;
    if (isElsewhere) application.open(shown());
    for (let step = by; step < 0; step++) if (!pressBack()) application.back();
    settle();
  }

  window.addEventListener('popstate', hear);
  if (entry().trail) application.layBeneath(entry().trail!);
  // It waits until the application is ready, as every link does.
  application.open(shown());
  return {
    settle,
    end() {
      clearTimeout(travelling);
      window.removeEventListener('popstate', hear);
    },
  };
};
