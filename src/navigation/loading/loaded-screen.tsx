import { type ComponentType, useEffect, useState } from 'react';
import { logger } from '@/core/logger';
import type { Json } from '@/core/records';
import type { ScreenName } from '@/core/routes';
import { ToCome } from '@/screens/system/to-come';
import { screens } from '../screens';
import { LoadAgain, Waiting } from './Waiting';

type PartName = keyof typeof screens;

/** A screen may know how to ask for its data before it is drawn. */
type Screen = ComponentType<Json> & { prepare?: () => Promise<unknown> };

const ready = new Map<PartName, Screen>();
const loading = new Map<PartName, Promise<Screen>>();

/** Puts a screen in its place that is there from the start. */
export const provideScreen = (name: ScreenName, Screen: ComponentType) => ready.set(name, Screen);

/** Loads the code of a screen before somebody asks for it. */
export function preload(name: PartName): Promise<Screen> {
  const known = loading.get(name);
  if (known) return known;
  const load = async () => {
    const screen: Screen = (await screens[name]?.()) ?? ToCome;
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
 * Draws a screen that loads when it is first opened. Unlike the toolkit's own way it shows the screen as soon
 * as it is there, and tries again after a failure.
 */
export function LoadedScreen({ name, ...props }: { name: PartName; [prop: string]: unknown }) {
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

  if (Screen) return <Screen {...props} />;
  return state === 'failed' ? <LoadAgain onPress={() => setState('loading')} /> : <Waiting />;
}
