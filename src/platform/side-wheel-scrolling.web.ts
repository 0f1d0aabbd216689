import { windowSize } from './window';

const canScroll = (element: Element) => /auto|scroll/.test(getComputedStyle(element).overflowY);

/**
 * Lets the mouse wheel scroll the app even if the pointer is next to it. In wide windows, the app is a narrow
 * column in the middle. Call this on launch.
 */
export function enableSideWheelScrolling() {
  const onWheel = ({ clientX, deltaY, ctrlKey }: WheelEvent) => {
    const { clientWidth, clientHeight } = document.documentElement;
    const middle = clientWidth / 2;
    // Ignore the wheel while Ctrl is pressed, because this zooms the page.
    if (ctrlKey || Math.abs(clientX - middle) <= windowSize().width / 2) return;
    let element = document.elementFromPoint(middle, clientHeight / 2);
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
