import { links } from '@/platform/links';
import { payments } from '@/platform/payments';
import { restartInPlace, savedBackStack } from '@/platform/restart';
import type { ConnectHistory } from './types';

/** Tells whether the application starts anew, which alone brings the card sheet back. */
async function restartForPayments(link?: string | null) {
  if (!payments.needsRestart()) return false;
  return restartInPlace(link ?? undefined).then(
    () => true,
    () => false,
  );
}

/** Phones have no URL history; links arrive as events. */
export const connectHistory: ConnectHistory = ({ getUrls, restoreBackStack, open, getDepth }) => {
  // Asked before it listens, or a link that arrives meanwhile would open twice.
  const initial = links.initial();
  async function start() {
    const left = await savedBackStack.take();
    const link = left.pop() ?? (await initial);
    // The link opens after the restart, since some may open only once.
    if (await restartForPayments(link)) return;
    if (left.length) restoreBackStack(left);
    if (link) open(link);
  }
  savedBackStack.setUrlSource(() => (getDepth() === undefined ? [] : getUrls()));
  void start();
  return { update() {}, disconnect: links.onIncoming(payments.ignoreReturnLinks(open)) };
};
