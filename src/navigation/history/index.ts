import { links } from '@/platform/links';
import { payments } from '@/platform/payments';
import { places, restartInPlace } from '@/platform/restart';
import type { Follow } from './types';

/** Tells whether the application starts anew, which alone brings the card sheet back. */
async function restartForPayments(link?: string | null) {
  if (!payments.needsRestart()) return false;
  return restartInPlace(link ?? undefined).then(
    () => true,
    () => false,
  );
}

/** Phones have no URL history; links arrive as events. */
export const follow: Follow = ({ addresses, layBeneath, open, steps }) => {
  // Asked before it listens, or a link that arrives meanwhile would open twice.
  const initial = links.initial();
  async function start() {
    const left = await places.take();
    const link = left.pop() ?? (await initial);
    // The link opens after the restart, since some may open only once.
    if (await restartForPayments(link)) return;
    if (left.length) layBeneath(left);
    if (link) open(link);
  }
  places.follow(() => (steps() === undefined ? [] : addresses()));
  void start();
  return { settle() {}, end: links.onIncoming(payments.withoutReturnLinks(open)) };
};
