const CONTROL = 'a, button, input, select, textarea, [tabindex]';
const DIALOG = '[role=dialog], [role=alertdialog]';

const nameOf = (control: Element) => control.ariaLabel ?? control.textContent;

/**
 * Whether it is the same control, or one that has taken its place, such as the back arrow of the page beneath. The next
 * dialog's button may have the same name, but asks something else.
 */
const isSame = (one: Element | null, other: Element | null) =>
  one === other ||
  (one && other && !one.isConnected && !other.closest(DIALOG) && nameOf(one) === nameOf(other));

/** Two presses of a finger are one double tap within so many milliseconds and points. No two controls lie this close. */
const DOUBLE_TAP = { time: 400, distance: 30 };

const isDoubleTap = (one: PointerEvent | undefined, other: PointerEvent) =>
  one !== undefined &&
  one !== other &&
  other.timeStamp - one.timeStamp < DOUBLE_TAP.time &&
  Math.hypot(other.clientX - one.clientX, other.clientY - one.clientY) < DOUBLE_TAP.distance;

/**
 * Called at start. The second click of a double click was meant for what the first one met. Where that has made room
 * for something else, such as the list of payment methods, the second one must not choose there.
 */
export function ignoreSecondClicks() {
  let press: PointerEvent | undefined;
  let first: { control: Element | null; press?: PointerEvent } = { control: null };
  const follow = (event: MouseEvent) => {
    const control = (event.target as Element).closest(CONTROL);
    // Keys and screen readers click without a pointer, so the last press says nothing about them.
    if (event.detail === 0) press = undefined;
    // Browsers number the clicks of a mouse that follow each other fast at one place. With taps an iPhone begins anew each
    // time, and Android goes on counting on a neighbour.
    const isSecond =
      press && press.pointerType !== 'mouse' ? isDoubleTap(first.press, press) : event.detail === 2;
    if (!isSecond) first = { control, press };
    else if (!isSame(first.control, control)) {
      event.preventDefault();
      event.stopImmediatePropagation();
    }
    // In Firefox screen readers click without a press, but with a number, like the second tap of an iPhone.
    if (event.type === 'click') press = undefined;
  };
  // Only this event has the time of the finger. A busy page gets to the others later.
  window.addEventListener('pointerdown', (event) => (press = event), true);
  // With the button held down for the second time, the browser would select the new page's text.
  window.addEventListener('mousedown', follow, true);
  window.addEventListener('click', follow, true);
}
