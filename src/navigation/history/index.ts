import { links } from '@/platform/links';
import { payments } from '@/platform/payments';
import { restartInPlace, savedBackStack } from '@/platform/restart';
import type { ConnectHistory } from './types';

/** Restarts the app if the payment sheet can't open without a restart. Returns whether the app restarts. */
async function restartForPayments(link?: string | null) {
  if (!payments.needsRestart()) return false;
  return restartInPlace(link ?? undefined).then(
    () => true,
    () => false,
  );
}

/** Opens the links that the system sends to the app. Phones have no browser history to update. */
export const connectHistory: ConnectHistory = ({ getUrls, restoreBackStack, open, getDepth }) => {
  // Request the initial link before subscribing. Otherwise, a link that arrives between the two calls would
  // open twice.
  const initialLink = links.initial();
  async function openInitialLink() {
    const savedUrls = await savedBackStack.take();
    const link = savedUrls.pop() ?? (await initialLink);
    // Restart before opening the link, because some links work only once.
    if (await restartForPayments(link)) return;
    if (savedUrls.length) restoreBackStack(savedUrls);
    if (link) open(link);
  }
  savedBackStack.setUrlSource(() => (getDepth() === undefined ? [] : getUrls()));
  void openInitialLink();
  return { updateHistory() {}, disconnect: links.onIncoming(payments.ignoreReturnLinks(open)) };
};
