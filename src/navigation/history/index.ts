import { links } from '@/platform/links';
import { payments } from '@/platform/payments';
import type { Follow } from './types';

/** Phones have no URL history; links arrive as events. */
export const follow: Follow = ({ open }) => {
  links.initial().then((link) => link && open(link));
  return { settle() {}, end: links.onIncoming(payments.withoutReturnLinks(open)) };
};
