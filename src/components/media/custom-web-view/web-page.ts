import { appendQuery } from '@/api/query-string';
import { __CONF__ } from '@/core/config';
import { getLocaleParam } from '@/core/locale';
import type { Json } from '@/core/records';
import { device } from '@/platform/device';

export type WebSource =
  | string
  | { uri: string; headers?: Record<string, string> }
  | { html: string; baseUrl?: string; headers?: Record<string, string> }
  /** A page of the web bundle that ships with the app. */
  | { path: string; params?: Record<string, Json> };

export interface WebPage {
  source: { uri: string; headers?: Record<string, string> } | { html: string };
  /** A script that opens the requested page of the web bundle. Empty for all other sources. */
  script: string;
  isBundled: boolean;
}

const IMAGE_TAG_PATTERN = /<img\s[^<>]*>/gi;
const IFRAME_TAG_PATTERN = /<iframe\s[^<>]*>/g;

export const countImages = (html: string) => html.match(IMAGE_TAG_PATTERN)?.length ?? 0;

/** Makes embedded video players fill the page's width. */
const stretchIframes = (html: string) =>
  html.replace(IFRAME_TAG_PATTERN, (tag) =>
    tag.replace(/\sheight="[^"]*"/, '').replace(/(\s)width="[^"]*"/, '$1width="100%"'),
  );

function getBundledPage(path: string, params: Record<string, Json> = {}): WebPage | null {
  // The web version of the app does not include the web bundle.
  if (device.os === 'web') return null;
  const indexUrl = `./${__CONF__.WEB_ASSET_VERSION}/index.html`;
  const url = `${appendQuery(indexUrl, { locale: getLocaleParam(), ...params })}#${path}`;
  const uri = device.os === 'android' ? `file:///android_asset/Web.bundle/${url}` : 'Web.bundle/index.html';
  const script = `{
    const link = document.getElementById('progress-bar');
    if (link) {
      link.href = ${JSON.stringify(url)};
      link.click();
    }
  }`;
  return { source: { uri }, script, isBundled: true };
}

/**
 * Converts a source for the web view. Returns undefined if the source is still empty, and null if it must not
 * be opened.
 */
export function toWebPage(source: WebSource, shouldStretchIframes = false): WebPage | null | undefined {
  const sourceObject = typeof source === 'string' ? { uri: source } : source;
  if ('uri' in sourceObject && sourceObject.uri) {
    return /^https?:\/\//i.test(sourceObject.uri)
      ? { source: sourceObject, script: '', isBundled: false }
      : null;
  }
  if ('html' in sourceObject) {
    const html = shouldStretchIframes ? stretchIframes(sourceObject.html) : sourceObject.html;
    return { source: { ...sourceObject, html }, script: '', isBundled: false };
  }
  return 'path' in sourceObject && sourceObject.path
    ? getBundledPage(sourceObject.path, sourceObject.params)
    : undefined;
}
