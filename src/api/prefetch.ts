import { Locale } from '@/core/locale';
import { stateStore } from '@/core/store';
import { newRequestScope, type RequestScope } from './scope';

/** Prices and stock are soon out of date. */
const MAX_PREFETCH_AGE = 10_000;

interface Prefetch<Data> {
  reply: Promise<Data>;
  data?: Data;
}

const loads = new Map<string, Prefetch<unknown>>();

/** The server's answers differ by all of these. */
function keyOf(name: string) {
  const { login, orderMethod } = stateStore.getState();
  const { commerceChannel, store } = orderMethod.orderMethod;
  return JSON.stringify([name, Locale.currentLocale(), commerceChannel, store?.id, login.auth.userId]);
}

/** Loads what a screen that is still to come will ask for by the same name. */
export async function prefetch<Data>(name: string, load: (scope: RequestScope) => Promise<Data>) {
  const key = keyOf(name);
  const ahead: Prefetch<Data> = { reply: load(newRequestScope()) };
  const drop = () => loads.get(key) === ahead && loads.delete(key);
  loads.set(key, ahead);
  setTimeout(drop, MAX_PREFETCH_AGE);
  try {
    ahead.data = await ahead.reply;
    return ahead.data;
  } catch (failure) {
    drop();
    throw failure;
  }
}

/** What has arrived, for a first render without a loading state. */
export const getPrefetchedData = <Data>(name: string) => loads.get(keyOf(name))?.data as Data | undefined;

/** Hands over what was loaded or is on its way, once. A load that has failed by then is forgotten. */
export async function takePrefetchedData<Data>(name: string): Promise<Data | undefined> {
  const key = keyOf(name);
  const ahead = loads.get(key) as Prefetch<Data> | undefined;
  loads.delete(key);
  return ahead?.reply;
}
