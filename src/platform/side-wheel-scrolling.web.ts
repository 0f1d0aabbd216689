import { windowSize } from './window';

const canScroll = (element: Element) => /auto|scroll/.test(getComputedStyle(element).overflowY);

/**
 * Called at start. In a wide window the application is a narrow column, and the pointer is mostly beside it. There the
 * wheel scrolls what lies in the middle of the column: the page, or the sheet above it.
 */
export function enableSideWheelScrolling() {
  const follow = ({ clientX, deltaY, ctrlKey }: WheelEvent) => {
    const { clientWidth, clientHeight } = document.documentElement;
    const middle = clientWidth / 2;
    // With Ctrl the wheel zooms the browser's page.
    if (ctrlKey || Math.abs(clientX - middle) <= windowSize().width / 2) return;
    let element = document.elementFromPoint(middle, clientHeight / 2);
    while (element) {
      const before = element.scrollTop;
      if (canScroll(element)) element.scrollTop += deltaY;
      // What has reached its end leaves the rest to what is around it, as under the pointer.
      if (element.scrollTop !== before) return;
      element = element.parentElement;
    }
  };
  window.addEventListener('wheel', follow, { passive: true });
}
