import { type CSSProperties, type MouseEvent, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View } from 'react-native';
import { PortalHost } from '@/components/overlays/portal-view';
import { prefersReducedMotion } from '@/platform/reduced-motion';
import { useWindow } from '@/platform/window';
import { focusHolder, nextOrder, openLayer } from './layers.web';
import type { ModalLayerProps } from './types';
import { useBackKey } from './use-back-key';
import { useIsScreenFocused } from './use-is-screen-focused';

const duration = 250;
const hidden = { slide: { transform: 'translateY(100%)' }, fade: { opacity: 0 } };
const shown = { slide: { transform: 'none' }, fade: { opacity: 1 } };

/**
 * Plays the exit animation of a layer that was unmounted while open, on a copy. The copy is placed outside the
 * body, so that it is not mistaken for an open layer.
 */
function moveOut(layer: HTMLElement, animation: keyof typeof hidden) {
  const copy = layer.cloneNode(true) as HTMLElement;
  const originals = layer.querySelectorAll('*');
  copy.inert = true;
  copy.ariaHidden = 'true';
  document.documentElement.append(copy);
  for (const [index, element] of copy.querySelectorAll('*').entries()) {
    element.scrollTop = originals[index]!.scrollTop;
  }
  const moving = copy.lastElementChild;
  moving?.animate?.([shown[animation], hidden[animation]], { duration, easing: 'ease-in', fill: 'forwards' });
  setTimeout(() => copy.remove(), duration);
}

/**
 * Replaces react-native-web's `Modal`, which cannot stay on top of later ones and never ends its animation in a
 * hidden tab.
 */
export function ModalLayer(props: ModalLayerProps) {
  const { visible, onHidden } = props;
  const [isMounted, setMounted] = useState(visible);
  if (visible && !isMounted) setMounted(true);

  const latest = useRef(onHidden);
  latest.current = onHidden;
  const hide = () => {
    setMounted(false);
    latest.current?.();
  };
  return isMounted ? <MountedLayer {...props} onHidden={hide} /> : null;
}

function MountedLayer({
  visible,
  isClosing = false,
  label,
  role = 'dialog',
  animation = 'none',
  isTopmost = false,
  onBack,
  onPressOutside,
  onShow,
  onHidden,
  children,
}: ModalLayerProps) {
  const { width } = useWindow();
  // Children may take the focus before the first effect of this component runs.
  const [focusAtStart] = useState(focusHolder);
  const root = useRef<HTMLDivElement>(null);
  const moving = useRef<HTMLDivElement>(null);
  const reports = useRef({ onShow, onHidden });
  reports.current = { onShow, onHidden };
  const isInFront = useIsScreenFocused();
  const isActive = visible && isInFront && !isClosing;
  const [order] = useState(nextOrder);
  useBackKey(isActive, onBack);

  useEffect(() => {
    if (isActive && root.current) return openLayer({ element: root.current, isTopmost, order }, focusAtStart);
  }, [isActive, isTopmost, order, focusAtStart]);

  const isGone = useRef(false);
  useLayoutEffect(
    () => () => {
      const isStill = animation === 'none' || prefersReducedMotion();
      if (root.current && !isGone.current && !isStill) moveOut(root.current, animation);
    },
    [animation],
  );

  useLayoutEffect(() => {
    const isStill = animation === 'none' || prefersReducedMotion();
    if (!isStill) {
      const steps = [hidden[animation], shown[animation]];
      if (!visible) steps.reverse();
      moving.current?.animate?.(steps, { duration, easing: 'ease-out', fill: 'forwards' });
    }
    // A timer, because a hidden tab delays the animation's own finish event.
    const end = setTimeout(
      () => {
        isGone.current = !visible;
        if (visible) reports.current.onShow?.();
        else reports.current.onHidden?.();
      },
      isStill ? 0 : duration,
    );
    return () => clearTimeout(end);
  }, [visible, animation]);

  return createPortal(
    <div
      ref={root}
      {...{ role, 'aria-label': label }}
      tabIndex={-1}
      style={{
        ...place,
        visibility: isInFront || !visible ? undefined : 'hidden',
        zIndex: isTopmost ? 2000 : 1000,
        pointerEvents: isActive ? 'auto' : 'none',
      }}
    >
      {/* biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: Escape does the same */}
      <div style={backdrop} onClick={onPressOutside} onMouseDown={keepFocus} />
      <div ref={moving} style={{ ...column, width }}>
        <View pointerEvents="box-none" style={styles.fill}>
          {children}
        </View>
        {isActive && <PortalHost name="appToast" />}
      </div>
    </div>,
    document.body,
  );
}

const keepFocus = (event: MouseEvent) => event.preventDefault();

// `clip` instead of `hidden`, or a child that takes the focus while sliding in would scroll the whole layer.
const place: CSSProperties = { position: 'fixed', inset: 0, overflow: 'clip', outline: 'none' };
const backdrop: CSSProperties = { position: 'absolute', inset: 0 };
const column: CSSProperties = {
  position: 'relative',
  display: 'flex',
  height: '100%',
  margin: '0 auto',
  pointerEvents: 'none',
};
const styles = StyleSheet.create({ fill: { flex: 1 } });
