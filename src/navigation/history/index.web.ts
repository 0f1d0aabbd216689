import { pressBack } from '@/platform/back';
import type { ConnectHistory } from './types';

/** The state of a browser history entry. It survives a reload. */
interface HistoryEntry {
  /** The number of the app's history entries before this one. */
  step: number;
  /** The URLs of the entries before this one. */
  trail?: readonly string[];
}

const getCurrentEntry = (): HistoryEntry => window.history.state ?? { step: 0 };
const getCurrentStep = () => getCurrentEntry().step ?? 0;

// Milliseconds to wait for the `popstate` event. Browsers keep only 50 history entries, and fire no event if
// the app tries to go back further.
const HISTORY_TIMEOUT = 1000;

/**
 * Keeps the browser history in sync with the app's back stack, with one history entry per screen. The
 * browser's back button then works like a phone's back key, and never returns to a closed screen.
 */
export const connectHistory: ConnectHistory = (client) => {
  const { history, location } = window;
  const getPageUrl = () => location.pathname + location.search;
  let traversalTimer: ReturnType<typeof setTimeout> | undefined;

  function traverseBy(offset: number) {
    traversalTimer = setTimeout(() => {
      history.replaceState({ step: client.getDepth() }, '');
      finishTraversal();
    }, HISTORY_TIMEOUT);
    history.go(offset);
  }

  function finishTraversal() {
    clearTimeout(traversalTimer);
    traversalTimer = undefined;
    updateHistory();
  }

  function updateHistory() {
    const depth = client.getDepth();
    if (traversalTimer || depth === undefined) return;
    if (getCurrentStep() > depth) return traverseBy(depth - getCurrentStep());
    const urls = client.getUrls();
    const previousUrl = getPageUrl();
    const hasNewEntry = getCurrentStep() < depth;
    for (let step = getCurrentStep(); step <= depth; step++) {
      const nextEntry: HistoryEntry = { step, trail: urls.slice(0, step) };
      if (step > getCurrentStep()) history.pushState(nextEntry, '', urls[step]);
      else history.replaceState(nextEntry, '', urls[step]);
    }
    // Scroll to the top when a new screen opens. In a short window, the whole page scrolls and would
    // otherwise keep its scroll position.
    if (hasNewEntry || getPageUrl() !== previousUrl) document.documentElement.scrollTop = 0;
  }

  function handlePopState() {
    if (traversalTimer) return finishTraversal();
    const offset = getCurrentStep() - (client.getDepth() ?? getCurrentStep());
    // Reopen the screen by its URL after a press on the forward button. A screen without its own URL can't be
    // reopened.
    const canReopenScreen =
      offset > 0 && new URL(client.getUrls().at(-1)!, location.href).href !== location.href;
    if (canReopenScreen) client.open(getPageUrl());
    for (let step = offset; step < 0; step++) if (!pressBack()) client.back();
    updateHistory();
  }

  window.addEventListener('popstate', handlePopState);
  if (getCurrentEntry().trail) client.restoreBackStack(getCurrentEntry().trail!);
  // `open` stores the link until the app is ready.
  client.open(getPageUrl());
  return {
    updateHistory,
    disconnect() {
      clearTimeout(traversalTimer);
      window.removeEventListener('popstate', handlePopState);
    },
  };
};
