/** Milliseconds until a text is removed. Browsers need less time to pass it to the screen reader. */
const REMOVAL_DELAY = 5000;

let region: HTMLElement | undefined;

function createRegion() {
  // An open dialog hides the rest of the page from screen readers, except for elements with this name.
  const host = document.body.appendChild(document.createElement('live-region'));
  host.style.cssText = 'position:fixed;top:0;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
  // Use a closed shadow root, so that a text which is also visible is found only once in the page.
  const newRegion = host.attachShadow({ mode: 'closed' }).appendChild(document.createElement('div'));
  newRegion.setAttribute('aria-live', 'polite');
  return newRegion;
}

/** Creates the live region. Call this on launch, because a live region must exist before its text changes. */
export function prepareAnnouncements() {
  region ??= createRegion();
  return region;
}

/**
 * Announces a text to screen readers. Each text gets its own line, so that it does not replace one that is
 * still waiting to be spoken.
 */
export function announce(text: string) {
  const line = prepareAnnouncements().appendChild(document.createElement('div'));
  line.textContent = text;
  setTimeout(() => line.remove(), REMOVAL_DELAY);
}
