import { windowSize } from './window';

const canScroll = (element: Element) => /auto|scroll/.test(getComputedStyle(element).overflowY);

/**
 * Lets the mouse wheel scroll the app even if the pointer is beside the app. In wide windows, the app is a
 * narrow column in the middle. Call this on launch.
 */
export function enableSideWheelScrolling() {
  const onWheel = ({ clientX, deltaY, ctrlKey }: WheelEvent) => {
    const { clientWidth, clientHeight } = document.documentElement;
    const centerX = clientWidth / 2;
    // Skip this if Ctrl is pressed, which zooms the page, or if the pointer is over the app, which scrolls by
    // itself.
    if (ctrlKey || Math.abs(clientX - centerX) <= windowSize().width / 2) return;
    let element = document.elementFromPoint(centerX, clientHeight / 2);
    while (element) {
      const previousScrollTop = element.scrollTop;
      if (canScroll(element)) element.scrollTop += deltaY;
      // If an element has reached its end, scroll its parent instead, as browsers do.
      if (element.scrollTop !== previousScrollTop) return;
      element = element.parentElement;
    }
  };
  window.addEventListener('wheel', onWheel, { passive: true });
}
