import * as Linking from 'expo-linking';
import { Platform } from 'react-native';
import type { Links, MapPlace } from './types';

const succeeds = (result: Promise<unknown>) =>
  result.then(
    () => true,
    () => false,
  );

function getMapUrl({ name, address, lat, long }: MapPlace) {
  const urlPrefix = Platform.OS === 'ios' ? 'maps://0,0?q=' : 'geo:0,0?q=';
  const encode = encodeURIComponent;
  if (!lat || !long) return address && urlPrefix + encode(address);
  return `${urlPrefix}${encode(Platform.OS === 'ios' ? name : address)}@${encode(lat)},${encode(long)}`;
}

let initialUrl: string | null = null;

/**
 * Clears the latest link. Otherwise, the system would return it again after a restart or on the next launch.
 */
const clearLatestLink = () => Linking.clearInitialURL();

export const links: Links = {
  canOpen: (url) => Linking.canOpenURL(url).catch(() => false),
  open: (url) => succeeds(Linking.openURL(url)),
  async openMap(place) {
    const url = getMapUrl(place);
    return url ? links.open(url) : false;
  },
  openSettings: () => succeeds(Linking.openSettings()),
  async initial() {
    // Check again on every call until there is a link, because an iPhone may deliver a web link only after
    // launch.
    if (!initialUrl) {
      initialUrl = Linking.getLinkingURL();
      if (initialUrl) clearLatestLink();
    }
    return initialUrl;
  },
  onIncoming(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      clearLatestLink();
      listener(url);
    });
    return () => {
      subscription.remove();
      // Forget the link. Android may close the app but keep its process, and the next launch in that process
      // may have another link.
      initialUrl = null;
    };
  },
};
