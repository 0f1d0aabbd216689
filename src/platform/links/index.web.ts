import type { Links } from './types';

const address = typeof window === 'undefined' ? null : window.location.href;

const schemeOf = (url: string) => /^([a-z][a-z0-9+.-]*):/i.exec(url)?.[1]?.toLowerCase() ?? '';
const isPage = (url: string) => /^https?$/.test(schemeOf(url));
const isContact = (url: string) => /^(tel|mailto|sms)$/.test(schemeOf(url));

function openTab(url: string) {
  // With "noopener" a browser never says whether the tab opened, so the opener is cut afterwards.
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
  canOpen: async (url) => isPage(url) || isContact(url),
  async open(url) {
    if (isPage(url)) return openTab(url);
    return isContact(url) && followLink(url);
  },
  async openMap({ address: text, lat, long }) {
    const query = lat && long ? `${lat},${long}` : text;
    return (
      Boolean(query) &&
      openTab(`https://www.google.com/maps/search/?api=1&query=${encodeURIComponent(query)}`)
    );
  },
  openSettings: async () => false,
  initial: async () => address,
  // Later URLs reach the router through the browser's history.
  onIncoming: () => () => {},
};
