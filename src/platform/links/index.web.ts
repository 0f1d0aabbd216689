import type { Links } from './types';

const initialUrl = typeof window === 'undefined' ? null : window.location.href;

const getScheme = (url: string) => /^([a-z][a-z0-9+.-]*):/i.exec(url)?.[1]?.toLowerCase() ?? '';
const isWebUrl = (url: string) => /^https?$/.test(getScheme(url));
const isContactLink = (url: string) => /^(tel|mailto|sms)$/.test(getScheme(url));

function openTab(url: string) {
  // Remove the opener afterwards instead of passing "noopener". With "noopener", `open` returns null even if
  // the tab has opened.
  const tab = window.open(url, '_blank');
  if (tab) tab.opener = null;
  return tab !== null;
}

function followLink(url: string) {
  const link = document.createElement('a');
  link.href = url;
  link.click();
  return true;
}

export const links: Links = {
  canOpen: async (url) => isWebUrl(url) || isContactLink(url),
  async open(url) {
    if (isWebUrl(url)) return openTab(url);
    return isContactLink(url) && followLink(url);
  },
  async openMap({ address: text, lat, long }) {
    const query = lat && long ? `${lat},${long}` : text;
    return (
      Boolean(query) &&
      openTab(`https://www.google.com/maps/search/?api=1&query=${encodeURIComponent(query)}`)
    );
  },
  openSettings: async () => false,
  initial: async () => initialUrl,
  // Not needed in browsers, where the router receives later URLs through the browser's history.
  onIncoming: () => () => {},
};
