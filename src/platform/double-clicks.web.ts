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

/**
 * Called at start. The second click of a double click was meant for what the first one met. Where that has made room
 * for something else, such as the list of payment methods, the second one must not choose there.
 */
export function ignoreSecondClicks() {
  let first: Element | null = null;
  const follow = (event: MouseEvent) => {
    const control = (event.target as Element).closest(CONTROL);
    // The browser numbers the clicks that follow each other fast at one place. Those made by keys have the number 0.
    if (event.detail <= 1) first = control;
    else if (!isSame(first, control)) {
      event.preventDefault();
      event.stopImmediatePropagation();
    }
  };
  // With the button held down for the second time, the browser would select the new page's text.
  window.addEventListener('mousedown', follow, true);
  window.addEventListener('click', follow, true);
}
