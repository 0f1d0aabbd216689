import { pressBack } from '@/platform/back';
import type { Follow } from './types';

/** The place of the present entry: how many of ours lie before it. */
const here = (): number => window.history.state?.step ?? 0;

// A browser keeps 50 entries, and says nothing when an older one is asked for.
const PATIENCE = 1000;

/**
 * Keeps the browser's history equal to the application: one entry for each step back that it can make, all
 * after the one with which the page was opened. So the browser's back button does what the back key of a phone
 * does, and nothing leads back into what has been closed.
 */
export const follow: Follow = (application) => {
  const { history, location } = window;
  let travelling: ReturnType<typeof setTimeout> | undefined;

  function travel(by: number) {
    travelling = setTimeout(() => {
      history.replaceState({ step: application.steps() }, '');
      arrive();
    }, PATIENCE);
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
    const address = application.address();
    while (here() < steps) history.pushState({ step: here() + 1 }, '', address);
    history.replaceState({ step: steps }, '', address);
  }

  function hear() {
    if (travelling) return arrive();
    const by = here() - (application.steps() ?? here());
    // Forward again; but what had no address of its own cannot be opened by it.
    const isElsewhere = by > 0 && new URL(application.address(), location.href).href !== location.href;
    if (isElsewhere) application.open(location.pathname + location.search);
    for (let step = by; step < 0; step++) if (!pressBack()) application.back();
    settle();
  }

  window.addEventListener('popstate', hear);
  // It waits until the application is ready, as every link does.
  application.open(location.pathname + location.search);
  return {
    settle,
    end() {
      clearTimeout(travelling);
      window.removeEventListener('popstate', hear);
    },
  };
};
