import { type CSSProperties, type MouseEvent, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View } from 'react-native';
import { PortalHost } from '@/components/overlays/portal-view';
import { prefersReducedMotion } from '@/platform/reduced-motion';
import { useLatest } from '@/platform/use-latest';
import { InsetsProvider, useWindow } from '@/platform/window';
import { getFocusedElement, getNextStackingOrder, openLayer } from './layers.web';
import type { ModalLayerProps } from './types';
import { useBackKey } from './use-back-key';
import { useIsScreenFocused } from './use-is-screen-focused';

const ANIMATION_DURATION = 250;
const hiddenStyles = { slide: { transform: 'translateY(100%)' }, fade: { opacity: 0 } };
const visibleStyles = { slide: { transform: 'none' }, fade: { opacity: 1 } };

/**
 * Plays the exit animation of a layer that was unmounted while open. This animates a copy outside the body,
 * so that the copy is not mistaken for an open layer.
 */
function playExitAnimation(layer: HTMLElement, animation: keyof typeof hiddenStyles) {
  const layerCopy = layer.cloneNode(true) as HTMLElement;
  const originalElements = layer.querySelectorAll('*');
  layerCopy.inert = true;
  layerCopy.ariaHidden = 'true';
  document.documentElement.append(layerCopy);
  for (const [index, element] of layerCopy.querySelectorAll('*').entries()) {
    element.scrollTop = originalElements[index]!.scrollTop;
  }
  const animatedElement = layerCopy.lastElementChild;
  animatedElement?.animate?.([visibleStyles[animation], hiddenStyles[animation]], {
    duration: ANIMATION_DURATION,
    easing: 'ease-in',
    fill: 'forwards',
  });
  setTimeout(() => layerCopy.remove(), ANIMATION_DURATION);
}

/**
 * Replaces react-native-web's `Modal`. That modal cannot stay above modals that open later, and its animation
 * never ends in a hidden tab.
 */
export function ModalLayer(props: ModalLayerProps) {
  const { visible, onHidden } = props;
  const [isMounted, setMounted] = useState(visible);
  if (visible && !isMounted) setMounted(true);

  const onHiddenRef = useLatest(onHidden);
  const handleHidden = () => {
    setMounted(false);
    onHiddenRef.current?.();
  };
  return isMounted ? <MountedLayer {...props} onHidden={handleHidden} /> : null;
}

function MountedLayer({
  visible,
  isClosing = false,
  label,
  role = 'dialog',
  animation = 'none',
  isTopmost = false,
  onSheetBack: onBack,
  onPressOutside,
  onShow,
  onHidden,
  children,
}: ModalLayerProps) {
  const { width } = useWindow();
  // Read the focused element during the first render, because children may take the focus before the effects
  // run.
  const [initialFocus] = useState(getFocusedElement);
  const rootRef = useRef<HTMLDivElement>(null);
  const animatedElementRef = useRef<HTMLDivElement>(null);
  const callbacksRef = useLatest({ onShow, onHidden });
  const isFocused = useIsScreenFocused();
  const isActive = visible && isFocused && !isClosing;
  const [stackingOrder] = useState(getNextStackingOrder);
  useBackKey(isActive, onBack);

  useEffect(() => {
    if (isActive && rootRef.current)
      return openLayer({ element: rootRef.current, isTopmost, stackingOrder }, initialFocus);
  }, [isActive, isTopmost, stackingOrder, initialFocus]);

  const isHiddenRef = useRef(false);
  useLayoutEffect(
    () => () => {
      const skipsAnimation = animation === 'none' || prefersReducedMotion();
      if (rootRef.current && !isHiddenRef.current && !skipsAnimation)
        playExitAnimation(rootRef.current, animation);
    },
    [animation],
  );

  useLayoutEffect(() => {
    const skipsAnimation = animation === 'none' || prefersReducedMotion();
    if (!skipsAnimation) {
      const keyframes = [hiddenStyles[animation], visibleStyles[animation]];
      if (!visible) keyframes.reverse();
      animatedElementRef.current?.animate?.(keyframes, {
        duration: ANIMATION_DURATION,
        easing: 'ease-out',
        fill: 'forwards',
      });
    }
    // Use a timer, because browsers delay the animation's finish event in hidden tabs.
    const timer = setTimeout(
      () => {
        isHiddenRef.current = !visible;
        if (visible) callbacksRef.current.onShow?.();
        else callbacksRef.current.onHidden?.();
      },
      skipsAnimation ? 0 : ANIMATION_DURATION,
    );
    return () => clearTimeout(timer);
  }, [visible, animation]);

  return createPortal(
    <div
      ref={rootRef}
      {...{ role, 'aria-label': label }}
      tabIndex={-1}
      style={{
        ...layerStyle,
        visibility: isFocused || !visible ? undefined : 'hidden',
        zIndex: isTopmost ? 2000 : 1000,
        pointerEvents: isActive ? 'auto' : 'none',
      }}
    >
      {/* biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: Escape does the same */}
      <div style={backdropStyle} onClick={onPressOutside} onMouseDown={keepFocus} />
      <div ref={animatedElementRef} style={{ ...columnStyle, width }}>
        <View pointerEvents="box-none" style={styles.fill}>
          <InsetsProvider>{children}</InsetsProvider>
        </View>
        {isActive && <PortalHost name="appToast" />}
      </div>
    </div>,
    document.body,
  );
}

const keepFocus = (event: MouseEvent) => event.preventDefault();

// Use `clip` instead of `hidden`. Otherwise, the whole layer would scroll if a child takes the focus while
// the layer slides in.
const layerStyle: CSSProperties = { position: 'fixed', inset: 0, overflow: 'clip', outline: 'none' };
const backdropStyle: CSSProperties = { position: 'absolute', inset: 0 };
const columnStyle: CSSProperties = {
  position: 'relative',
  display: 'flex',
  height: '100%',
  margin: '0 auto',
  pointerEvents: 'none',
};
const styles = StyleSheet.create({ fill: { flex: 1 } });
