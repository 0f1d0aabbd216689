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

export interface Page {
  source: { uri: string; headers?: Record<string, string> } | { html: string };
  /** Opens the page inside the web bundle. */
  script: string;
  isBundled: boolean;
}

const IMAGES = /<img\s[^<>]*>/gi;
const FRAMES = /<iframe\s[^<>]*>/g;

export const countImages = (html: string) => html.match(IMAGES)?.length ?? 0;

/** Makes embedded players fill the width. */
const freeFrames = (html: string) =>
  html.replace(FRAMES, (tag) =>
    tag.replace(/\sheight="[^"]*"/, '').replace(/(\s)width="[^"]*"/, '$1width="100%"'),
  );

function bundledPage(path: string, params: Record<string, Json> = {}): Page | null {
  // The browser build has no web bundle.
  if (device.os === 'web') return null;
  const start = `./${__CONF__.WEB_ASSET_VERSION}/index.html`;
  const url = `${appendQuery(start, { locale: getLocaleParam(), ...params })}#${path}`;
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

/** What the web view loads: undefined while there is no source yet, null for a URL that must not open. */
export function pageOf(source: WebSource, hasFreeFrames = false): Page | null | undefined {
  const record = typeof source === 'string' ? { uri: source } : source;
  if ('uri' in record && record.uri) {
    return /^https?:\/\//i.test(record.uri) ? { source: record, script: '', isBundled: false } : null;
  }
  if ('html' in record) {
    const html = hasFreeFrames ? freeFrames(record.html) : record.html;
    return { source: { ...record, html }, script: '', isBundled: false };
  }
  return 'path' in record && record.path ? bundledPage(record.path, record.params) : undefined;
}
