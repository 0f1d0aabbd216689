interface Layer {
  element: HTMLElement;
  isTopmost: boolean;
  /** Layers that return with their screen keep the order in which they were opened. */
  order: number;
}

let count = 0;
export const nextOrder = () => ++count;

let layers: Layer[] = [];

let lastFocused: HTMLElement | null = null;
const remember = ({ target }: FocusEvent) => {
  lastFocused = target as HTMLElement;
};

/** To be called before the first layer opens. Further calls change nothing. */
export const trackLastFocus = () => document.addEventListener('focusin', remember);

/** Whether the focus would bring back the keyboard of a phone. */
export const opensKeyboard = (element: HTMLElement) =>
  element.matches('input, textarea') && Boolean(window.matchMedia?.('(pointer: coarse)').matches);

/** What has the focus, or had it last: a form that is sent gives it up with the keyboard, before its answer comes. */
export function focusHolder() {
  const { activeElement, body } = document;
  return activeElement === body && lastFocused && !opensKeyboard(lastFocused) ? lastFocused : activeElement;
}

/** Makes everything except the top layer inert for keyboard, pointer and screen readers. */
function settle() {
  const top = layers.findLast(({ isTopmost }) => isTopmost) ?? layers.at(-1);
  for (const child of document.body.children) {
    if (child instanceof HTMLElement && child.localName !== 'live-region') {
      child.inert = top !== undefined && child !== top.element;
    }
  }
}

/**
 * Gives the layer the focus, and returns it to where it was when the layer closes.
 * `focusAtStart` is what had it before the layer's own children could take it.
 */
export function openLayer(layer: Layer, focusAtStart: Element | null) {
  const { element } = layer;
  const focusBefore = element.contains(document.activeElement) ? focusAtStart : focusHolder();
  layers = [...layers, layer].sort((a, b) => a.order - b.order);
  settle();
  if (!element.inert && !element.contains(document.activeElement)) element.focus({ preventScroll: true });
  return () => {
    const hadFocus = element.contains(document.activeElement) || document.activeElement === document.body;
    layers = layers.filter((other) => other !== layer);
    settle();
    // It may still be animating out.
    element.inert = true;
    if (hadFocus && focusBefore instanceof HTMLElement) focusBefore.focus({ preventScroll: true });
  };
}
