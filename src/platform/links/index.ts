import * as Linking from 'expo-linking';
import { Platform } from 'react-native';
import type { Links, MapPlace } from './types';

const succeeds = (result: Promise<unknown>) =>
  result.then(
    () => true,
    () => false,
  );

function getMapUrl({ name, address, lat, long }: MapPlace) {
  const start = Platform.OS === 'ios' ? 'maps://0,0?q=' : 'geo:0,0?q=';
  const encode = encodeURIComponent;
  if (!lat || !long) return address && start + encode(address);
  return `${start}${encode(Platform.OS === 'ios' ? name : address)}@${encode(lat)},${encode(long)}`;
}

let initialUrl: string | null = null;

/**
 * Clears the latest link. The system keeps it, so it would open again after a restart or on the next launch.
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
    // Check again until there is a link, because an iPhone may deliver a web link only after the launch.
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
      // Android may close the app but keep its process. Forget the link, because another one may launch the
      // app in the same process.
      initialUrl = null;
    };
  },
};
