import { pressBack } from '@/platform/back';
import type { ConnectHistory } from './types';

/** The state of a browser history entry. It survives a reload. */
interface HistoryEntry {
  /** The number of the app's history entries before this one. */
  step: number;
  /** The URLs of the entries before this one. */
  trail?: readonly string[];
}

const getEntry = (): HistoryEntry => window.history.state ?? { step: 0 };
const getStep = () => getEntry().step ?? 0;

// Stop waiting after a second. Browsers keep 50 entries, and fire no event if asked to go back further.
const HISTORY_TIMEOUT = 1000;

/**
 * Keeps the browser history in sync with the app's back stack, with one entry per step. The browser's back
 * button then works like a phone's back key, and never returns to a closed screen.
 */
export const connectHistory: ConnectHistory = (client) => {
  const { history, location } = window;
  const getPageUrl = () => location.pathname + location.search;
  let moveTimer: ReturnType<typeof setTimeout> | undefined;

  function moveBy(offset: number) {
    moveTimer = setTimeout(() => {
      history.replaceState({ step: client.getDepth() }, '');
      finishMove();
    }, HISTORY_TIMEOUT);
    history.go(offset);
  }

  function finishMove() {
    clearTimeout(moveTimer);
    moveTimer = undefined;
    update();
  }

  function update() {
    const depth = client.getDepth();
    if (moveTimer || depth === undefined) return;
    if (getStep() > depth) return moveBy(depth - getStep());
    const urls = client.getUrls();
    const previousUrl = getPageUrl();
    const isAdded = getStep() < depth;
    for (let step = getStep(); step <= depth; step++) {
      const next: HistoryEntry = { step, trail: urls.slice(0, step) };
      if (step > getStep()) history.pushState(next, '', urls[step]);
      else history.replaceState(next, '', urls[step]);
    }
    // Scroll to the top of a new screen. In a low window, the whole page scrolls and would keep its position.
    if (isAdded || getPageUrl() !== previousUrl) document.documentElement.scrollTop = 0;
  }

  function handlePopState() {
    if (moveTimer) return finishMove();
    const offset = getStep() - (client.getDepth() ?? getStep());
    // The forward button reopens a screen by its URL. A screen without its own URL can't be reopened.
    const hasOtherUrl = offset > 0 && new URL(client.getUrls().at(-1)!, location.href).href !== location.href;
    if (hasOtherUrl) client.open(getPageUrl());
    for (let step = offset; step < 0; step++) if (!pressBack()) client.back();
    update();
  }

  window.addEventListener('popstate', handlePopState);
  if (getEntry().trail) client.restoreBackStack(getEntry().trail!);
  // `open` stores the link until the app is ready.
  client.open(getPageUrl());
  return {
    update,
    disconnect() {
      clearTimeout(moveTimer);
      window.removeEventListener('popstate', handlePopState);
    },
  };
};
