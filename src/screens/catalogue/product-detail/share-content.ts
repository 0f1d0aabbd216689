import type { Product } from '@/core/records';
import { getSingleLineTitle } from '@/helpers/names';
import { device } from '@/platform/device';
import type { ShareContent } from '@/platform/share/types';

export function buildShareContent({ code, title, canonicalHref, shareUrl }: Partial<Product>): ShareContent {
  const shareTitle = [code, getSingleLineTitle(title)].filter(Boolean).join(' ');
  const url = canonicalHref || shareUrl || '';
  // Android shares only the message, so it has to contain the URL.
  return { title: shareTitle, subject: shareTitle, message: device.os === 'android' ? url : shareTitle, url };
}
