const CONTROL = 'a, button, input, select, textarea, [tabindex]';
const DIALOG = '[role=dialog], [role=alertdialog]';

const getName = (control: Element) => control.ariaLabel ?? control.textContent;

/**
 * Whether both are the same control, or the second has replaced the first, such as the back arrow of the page
 * below. Buttons in a new dialog are never the same, because they answer another question.
 */
const isSameControl = (previousControl: Element | null, control: Element | null) =>
  previousControl === control ||
  (previousControl &&
    control &&
    !previousControl.isConnected &&
    !control.closest(DIALOG) &&
    getName(previousControl) === getName(control));

/**
 * Two taps within this many milliseconds and points are a double tap. No two controls are this close
 * together.
 */
const DOUBLE_TAP = { time: 400, distance: 30 };

const isDoubleTap = (previousPress: PointerEvent | undefined, press: PointerEvent) =>
  previousPress !== undefined &&
  previousPress !== press &&
  press.timeStamp - previousPress.timeStamp < DOUBLE_TAP.time &&
  Math.hypot(press.clientX - previousPress.clientX, press.clientY - previousPress.clientY) <
    DOUBLE_TAP.distance;

/**
 * Ignores the second click of a double click if the first one has replaced the control. Otherwise it could
 * select something on the next screen, such as a payment method. Called on launch.
 */
export function ignoreSecondClicks() {
  let press: PointerEvent | undefined;
  let firstClick: { control: Element | null; press?: PointerEvent } = { control: null };
  const handleMouseEvent = (event: MouseEvent) => {
    const control = (event.target as Element).closest(CONTROL);
    // Keyboards and screen readers click without a pointer, so the last press does not belong to this click.
    if (event.detail === 0) press = undefined;
    // With a mouse, browsers count fast clicks in the same place. This does not work for taps: an iPhone
    // restarts the count with every tap, and Android continues it on a neighbouring control.
    const isSecond =
      press && press.pointerType !== 'mouse' ? isDoubleTap(firstClick.press, press) : event.detail === 2;
    if (!isSecond) firstClick = { control, press };
    else if (!isSameControl(firstClick.control, control)) {
      event.preventDefault();
      event.stopImmediatePropagation();
    }
    // Forget the press after its click. In Firefox, screen readers click without a press, and such a click
    // would look like a second tap.
    if (event.type === 'click') press = undefined;
  };
  // Only this event has the exact time of the touch. A busy page receives the other events later.
  window.addEventListener('pointerdown', (event) => (press = event), true);
  // Handle this event too. Otherwise the browser would select text on the new page while the button is held
  // down.
  window.addEventListener('mousedown', handleMouseEvent, true);
  window.addEventListener('click', handleMouseEvent, true);
}
