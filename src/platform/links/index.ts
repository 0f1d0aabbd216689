import * as Linking from 'expo-linking';
import { Platform } from 'react-native';
import { beforeRestart } from '../restart';
import type { Links, Place } from './types';

const succeeds = (result: Promise<unknown>) =>
  result.then(
    () => true,
    () => false,
  );

function mapAddress({ name, address, lat, long }: Place) {
  const start = Platform.OS === 'ios' ? 'maps://0,0?q=' : 'geo:0,0?q=';
  const encode = encodeURIComponent;
  if (!lat || !long) return address && start + encode(address);
  return `${start}${encode(Platform.OS === 'ios' ? name : address)}@${encode(lat)},${encode(long)}`;
}

let initial: string | null | undefined;

// The system keeps the latest link beyond a restart, which would open it once more.
beforeRestart(async () => Linking.clearInitialURL());

export const links: Links = {
  canOpen: (url) => Linking.canOpenURL(url).catch(() => false),
  open: (url) => succeeds(Linking.openURL(url)),
  async openMap(place) {
    const url = mapAddress(place);
    return url ? links.open(url) : false;
  },
  openSettings: () => succeeds(Linking.openSettings()),
  async initial() {
    if (initial === undefined) initial = Linking.getLinkingURL();
    return initial;
  },
  onIncoming(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
