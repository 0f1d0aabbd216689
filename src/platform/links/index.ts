import * as Linking from 'expo-linking';
import { Platform } from 'react-native';
import type { Links, MapPlace } from './types';

const succeeds = (result: Promise<unknown>) =>
  result.then(
    () => true,
    () => false,
  );

function mapAddress({ name, address, lat, long }: MapPlace) {
  const start = Platform.OS === 'ios' ? 'maps://0,0?q=' : 'geo:0,0?q=';
  const encode = encodeURIComponent;
  if (!lat || !long) return address && start + encode(address);
  return `${start}${encode(Platform.OS === 'ios' ? name : address)}@${encode(lat)},${encode(long)}`;
}

let initial: string | null = null;

/** The system keeps the latest link, which would open once more after a restart or at the next launch. */
const forget = () => Linking.clearInitialURL();

export const links: Links = {
  canOpen: (url) => Linking.canOpenURL(url).catch(() => false),
  open: (url) => succeeds(Linking.openURL(url)),
  async openMap(place) {
    const url = mapAddress(place);
    return url ? links.open(url) : false;
  },
  openSettings: () => succeeds(Linking.openSettings()),
  async initial() {
    // Asked again while there is none, since an iPhone may hand a web link over only after the start.
    if (!initial) {
      initial = Linking.getLinkingURL();
      if (initial) forget();
    }
    return initial;
  },
  onIncoming(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      forget();
      listener(url);
    });
    return () => {
      subscription.remove();
      // Android may close the application and keep its process, in which the next link then starts it.
      initial = null;
    };
  },
};
