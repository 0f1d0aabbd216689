interface Layer {
  element: HTMLElement;
  isTopmost: boolean;
  /**
   * Increases with every new layer. A layer that reappears with its screen keeps its number, and therefore
   * its position.
   */
  stackingOrder: number;
}

let lastStackingOrder = 0;
export const getNextStackingOrder = () => ++lastStackingOrder;

let layers: Layer[] = [];

let lastFocusedElement: HTMLElement | null = null;
const saveFocusedElement = ({ target }: FocusEvent) => {
  lastFocusedElement = target as HTMLElement;
};

/**
 * Starts tracking the focused element. Call this before the first layer opens. Further calls have no effect.
 */
export const trackLastFocus = () => document.addEventListener('focusin', saveFocusedElement);

/** Returns whether focusing the element would open the on-screen keyboard. */
export const opensKeyboard = (element: HTMLElement) =>
  element.matches('input, textarea') && Boolean(window.matchMedia?.('(pointer: coarse)').matches);

/**
 * Returns the focused element. If nothing has the focus, returns the last element that had it, unless
 * focusing that element would open the on-screen keyboard. A submitted form, for example, blurs its field
 * before the response opens a dialog.
 */
export function getFocusedElement() {
  const { activeElement, body } = document;
  return activeElement === body && lastFocusedElement && !opensKeyboard(lastFocusedElement)
    ? lastFocusedElement
    : activeElement;
}

/** Makes everything except the top layer inert. */
function updateInertElements() {
  const topLayer = layers.findLast(({ isTopmost }) => isTopmost) ?? layers.at(-1);
  for (const child of document.body.children) {
    if (child instanceof HTMLElement && child.localName !== 'live-region') {
      child.inert = topLayer !== undefined && child !== topLayer.element;
    }
  }
}

/**
 * Registers an open layer, and moves the focus to it if it is the top layer. Returns a function that
 * unregisters the layer and restores the previous focus. `initialFocus` is the element that had the focus
 * before the layer's children could take it.
 */
export function openLayer(layer: Layer, initialFocus: Element | null) {
  const { element } = layer;
  const previousFocus = element.contains(document.activeElement) ? initialFocus : getFocusedElement();
  layers = [...layers, layer].sort((a, b) => a.stackingOrder - b.stackingOrder);
  updateInertElements();
  if (!element.inert && !element.contains(document.activeElement)) element.focus({ preventScroll: true });
  return () => {
    const hadFocus = element.contains(document.activeElement) || document.activeElement === document.body;
    layers = layers.filter((other) => other !== layer);
    updateInertElements();
    // Keep the layer inert, because it may still be playing its exit animation.
    element.inert = true;
    if (hadFocus && previousFocus instanceof HTMLElement) previousFocus.focus({ preventScroll: true });
  };
}
