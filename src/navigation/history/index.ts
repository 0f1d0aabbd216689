import { links } from '@/platform/links';
import { payments } from '@/platform/payments';
import { places } from '@/platform/restart';
import type { Follow } from './types';

/** Phones have no URL history; links arrive as events. */
export const follow: Follow = ({ addresses, layBeneath, open, steps }) => {
  // Asked before it listens, or a link that arrives meanwhile would open twice.
  const initial = links.initial();
  async function start() {
    const left = await places.take();
    const link = left.pop() ?? (await initial);
    if (left.length) layBeneath(left);
    if (link) open(link);
  }
  places.follow(() => (steps() === undefined ? [] : addresses()));
  void start();
  return { settle() {}, end: links.onIncoming(payments.withoutReturnLinks(open)) };
};
