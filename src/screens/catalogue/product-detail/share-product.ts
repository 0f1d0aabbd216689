/*
 * Passes `share` the code and title joined by a space, without empty parts, plus the canonical
 * link or, failing that, the share link.
 */
import type { Product } from '@/core/records';
import { titleInLine } from '@/helpers/names';
import { device } from '@/platform/device';
import { share } from '@/platform/share';

export function shareProduct({ code, title, canonicalHref, shareUrl }: Partial<Product>) {
  const name = [code, titleInLine(title)].filter(Boolean).join(' ');
  const url = canonicalHref || shareUrl || '';
  // Android shares the message alone.
  return share({ title: name, subject: name, message: device.os === 'android' ? url : name, url });
}
