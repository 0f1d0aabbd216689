/*
 * Draws an arrow at each side of a pager in the browser, if an input device can hover. The parent
 * decides where paging ends: without `onPrevious` or `onNext`, that arrow is disabled and
 * invisible but stays mounted.
 */
import { useSyncExternalStore } from 'react';
import { PressableView } from '@/components/buttons/pressable-view';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import { color, createStyleFactory } from '@/theme';
import type { PageButtonsProps } from './types';

/**
 * Where `matchMedia` doesn't exist, the whole chain gives `undefined` and the arrows are shown.
 */
const hasMouse = () => window.matchMedia?.('(any-hover: hover)').matches ?? true;
/**
 * Never reports a change, so a mouse connected later counts from the next render. Defined outside
 * the component to keep its identity, as a new function would make React subscribe again.
 */
const subscribeToNothing = () => () => {};

/** Arrow buttons that turn the pages, for devices with a mouse. */
export function PageButtons({ onPrevious, onNext }: PageButtonsProps) {
  if (!useSyncExternalStore(subscribeToNothing, hasMouse)) return null;
  return (
    <>
      <PressableView
        role="button"
        aria-label={t('ui.accessibility.previous')}
        disabled={!onPrevious}
        onPress={onPrevious}
        activeOpacity={0.5}
        style={[styles().button, styles().previous, !onPrevious && styles().hidden]}
      >
        <Icon name="IconCaretLeft" width={16} height={16} style={styles().icon} />
      </PressableView>
      <PressableView
        role="button"
        aria-label={t('ui.accessibility.next')}
        disabled={!onNext}
        onPress={onNext}
        activeOpacity={0.5}
        style={[styles().button, styles().next, !onNext && styles().hidden]}
      >
        <Icon name="IconCaretLeft" width={16} height={16} style={styles().icon} />
      </PressableView>
    </>
  );
}

/**
 * The negative margin is half the height of 36, which centres the button on the 50% line.
 */
const styles = createStyleFactory(() => ({
  button: {
    position: 'absolute',
    top: '50%',
    width: 36,
    height: 36,
    marginTop: -18,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.85)',
  },
  previous: { left: 12 },
  // Mirrors the left arrow icon.
  next: { right: 12, transform: [{ scaleX: -1 }] },
  hidden: { opacity: 0, pointerEvents: 'none' },
  icon: { color: color('black') },
}));
