import { type ComponentType, useEffect, useState } from 'react';
import { logger } from '@/core/logger';
import { useNavigator } from '@/core/navigator';
import type { Json } from '@/core/records';
import { useSubscribeToSettings } from '@/core/store/subscriptions';
import { restartInPlace } from '@/platform/restart';
import { importScreen, type LazyScreenName } from '../screens';
import { LoadAgain, Waiting } from './Waiting';

/** A screen may offer `prepare` to prefetch its data. */
type Screen = ComponentType<Json> & { prepare?: () => Promise<unknown> };

const ready = new Map<LazyScreenName, Screen>();
const loading = new Map<LazyScreenName, Promise<Screen>>();
/** Screens for which the customer has pressed "Try Again". */
const triedAgain = new Set<LazyScreenName>();

/** Registers a screen that is part of the first bundle. */
export const registerScreen = (name: LazyScreenName, Screen: ComponentType) => ready.set(name, Screen);

/** Loads a screen's code ahead of use. */
export function preload(name: LazyScreenName): Promise<Screen> {
  const known = loading.get(name);
  if (known) return known;
  const load = async () => {
    const screen: Screen = ready.get(name) ?? (await importScreen(name));
    ready.set(name, screen);
    return screen;
  };
  const loaded = load().catch((error) => {
    // The next attempt asks anew.
    loading.delete(name);
    throw error;
  });
  loading.set(name, loaded);
  return loaded;
}

/**
 * Renders a screen that loads when it is first opened. Unlike `React.lazy` it shows the screen as soon
 * as it is there, and tries again after a failure.
 */
export function LazyScreen({ name, ...props }: { name: LazyScreenName; [prop: string]: unknown }) {
  // Renders the whole screen again, so that no screen has to follow the settings that it reads.
  useSubscribeToSettings();
  const { onBlur } = useNavigator();
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  const Screen = ready.get(name);
  const mustLoad = !Screen && state === 'loading';
  useEffect(() => {
    if (!mustLoad) return;
    let isShown = true;
    const settle = (next: 'ready' | 'failed') => isShown && setState(next);
    preload(name).then(
      () => settle('ready'),
      (error) => {
        logger.warn(`${name} cannot be loaded`, error);
        settle('failed');
      },
    );
    return () => {
      isShown = false;
    };
  }, [mustLoad, name]);

  async function tryAgain() {
    setState('loading');
    const isFirst = !triedAgain.has(name);
    triedAgain.add(name);
    if (isFirst) return;
    let isLeft = false;
    const end = onBlur(() => {
      isLeft = true;
    });
    await preload(name).catch(async () => {
      // A release removes the files that a page opened before it asks for, so only a reload helps. Elsewhere it would
      // take away what the customer is typing.
      if (!isLeft) await restartInPlace();
    });
    end();
  }

  if (Screen) return <Screen {...props} />;
  return state === 'failed' ? <LoadAgain onPress={tryAgain} /> : <Waiting />;
}
