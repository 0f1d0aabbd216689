import { type ComponentType, useEffect, useState } from 'react';
import { LoadingView } from '@/components/feedback/loading-views';
import { logger } from '@/core/logger';
import { useNavigator } from '@/core/navigator';
import type { Json } from '@/core/records';
import { useSubscribeToSettings } from '@/core/store/subscriptions';
import { restartInPlace } from '@/platform/restart';
import { importScreen, type LazyScreenName } from '../screens';
import { LoadingError } from './LoadingError';

/** A screen component. Its optional `prepare` function prefetches the screen's data. */
type Screen = ComponentType<Json> & { prepare?: () => Promise<unknown> };

const loadedScreens = new Map<LazyScreenName, Screen>();
const screenPromises = new Map<LazyScreenName, Promise<Screen>>();
/** Screens for which the customer has pressed "Try Again". */
const retriedScreens = new Set<LazyScreenName>();

/** Registers a screen that is part of the initial bundle. */
export const registerScreen = (name: LazyScreenName, Screen: ComponentType) =>
  loadedScreens.set(name, Screen);

/** Loads a screen's code, so that the screen can open without a delay. */
export function preload(name: LazyScreenName): Promise<Screen> {
  const existingPromise = screenPromises.get(name);
  if (existingPromise) return existingPromise;
  const loadScreen = async () => {
    const screen: Screen = loadedScreens.get(name) ?? (await importScreen(name));
    loadedScreens.set(name, screen);
    return screen;
  };
  const screenPromise = loadScreen().catch((error) => {
    // Let the next attempt load the screen again.
    screenPromises.delete(name);
    throw error;
  });
  screenPromises.set(name, screenPromise);
  return screenPromise;
}

/**
 * Renders a screen whose code is loaded when it is first opened. Unlike `React.lazy`, it renders a preloaded
 * screen immediately and can retry after a failure.
 */
export function LazyScreen({ name, ...props }: { name: LazyScreenName; [prop: string]: unknown }) {
  // Re-render the whole screen when settings change, so that screens don't have to subscribe to them.
  useSubscribeToSettings();
  const { onBlur } = useNavigator();
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  const Screen = loadedScreens.get(name);
  const mustLoad = !Screen && state === 'loading';
  useEffect(() => {
    if (!mustLoad) return;
    let isMounted = true;
    const finish = (nextState: 'ready' | 'failed') => isMounted && setState(nextState);
    preload(name).then(
      () => finish('ready'),
      (error) => {
        logger.warn(`Failed to load ${name}`, error);
        finish('failed');
      },
    );
    return () => {
      isMounted = false;
    };
  }, [mustLoad, name]);

  async function retry() {
    setState('loading');
    const isFirstRetry = !retriedScreens.has(name);
    retriedScreens.add(name);
    if (isFirstRetry) return;
    let hasLeftScreen = false;
    const unsubscribe = onBlur(() => {
      hasLeftScreen = true;
    });
    await preload(name).catch(async () => {
      // After a new release, the files that an open page requests no longer exist, so only a page reload
      // helps. Don't reload if the customer has left the screen, because that would clear what they are
      // typing elsewhere.
      if (!hasLeftScreen) await restartInPlace();
    });
    unsubscribe();
  }

  if (Screen) return <Screen {...props} />;
  return state === 'failed' ? <LoadingError onPress={retry} /> : <LoadingView />;
}
