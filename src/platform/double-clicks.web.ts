const CONTROL_SELECTOR = 'a, button, input, select, textarea, [tabindex]';
const DIALOG_SELECTOR = '[role=dialog], [role=alertdialog]';

const getAccessibleName = (control: Element) => control.ariaLabel ?? control.textContent;

/**
 * Whether both clicks hit the same control, or the second one hit a replacement with the same name, such as
 * the back arrow of the screen below. Buttons in a new dialog never count as a replacement, because they
 * answer another question.
 */
const isSameControl = (previousControl: Element | null, control: Element | null) =>
  previousControl === control ||
  (previousControl &&
    control &&
    !previousControl.isConnected &&
    !control.closest(DIALOG_SELECTOR) &&
    getAccessibleName(previousControl) === getAccessibleName(control));

/**
 * The maximum time (in milliseconds) and distance (in points) between the taps of a double tap. Neighbouring
 * controls are further apart.
 */
const DOUBLE_TAP_LIMITS = { time: 400, distance: 30 };

const isDoubleTap = (previousPress: PointerEvent | undefined, press: PointerEvent) =>
  previousPress !== undefined &&
  previousPress !== press &&
  press.timeStamp - previousPress.timeStamp < DOUBLE_TAP_LIMITS.time &&
  Math.hypot(press.clientX - previousPress.clientX, press.clientY - previousPress.clientY) <
    DOUBLE_TAP_LIMITS.distance;

/**
 * Ignores the second click of a double click if the first one has replaced the control. Otherwise, the second
 * click could select something on the next screen, such as a payment method. Call this on launch.
 */
export function ignoreSecondClicks() {
  let press: PointerEvent | undefined;
  let firstClick: { control: Element | null; press?: PointerEvent } = { control: null };
  const handleMouseEvent = (event: MouseEvent) => {
    const control = (event.target as Element).closest(CONTROL_SELECTOR);
    // Keyboards and screen readers click without a pointer, so the last press does not belong to this click.
    if (event.detail === 0) press = undefined;
    // For a mouse, use the browser's click count. For taps, the count is unreliable: an iPhone restarts it
    // with every tap, and Android keeps counting even if the next tap hits a neighbouring control.
    const isSecondClick =
      press && press.pointerType !== 'mouse' ? isDoubleTap(firstClick.press, press) : event.detail === 2;
    if (!isSecondClick) firstClick = { control, press };
    else if (!isSameControl(firstClick.control, control)) {
      event.preventDefault();
      event.stopImmediatePropagation();
    }
    // Forget the press after its click. In Firefox, screen readers click without a press, and such a click
    // would look like a second tap.
    if (event.type === 'click') press = undefined;
  };
  // Use this event for the time of a touch, because a busy page receives the other events later.
  window.addEventListener('pointerdown', (event) => (press = event), true);
  // Also ignore the second `mousedown` event. Otherwise, the browser would select text on the new screen
  // while the mouse button is held down.
  window.addEventListener('mousedown', handleMouseEvent, true);
  window.addEventListener('click', handleMouseEvent, true);
}
