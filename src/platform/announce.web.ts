/** Milliseconds until an announcement is removed from the page. By then, screen readers have received it. */
const REMOVAL_DELAY = 5000;

let region: HTMLElement | undefined;

function createRegion() {
  // Keep this element name. While a dialog is open, the modal layer makes all other elements in the body
  // inert, but skips this one by its name.
  const host = document.body.appendChild(document.createElement('live-region'));
  host.style.cssText = 'position:fixed;top:0;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
  // Use a closed shadow root. Otherwise, selectors in tests would find a text twice if it is both visible and
  // announced.
  const newRegion = host.attachShadow({ mode: 'closed' }).appendChild(document.createElement('div'));
  newRegion.setAttribute('aria-live', 'polite');
  return newRegion;
}

/**
 * Creates the live region for announcements. Call this on launch, because a live region must exist before its
 * text changes.
 */
export function prepareAnnouncements() {
  region ??= createRegion();
  return region;
}

/**
 * Makes screen readers announce the text. Each text gets its own element, so that it does not replace an
 * announcement that is still waiting.
 */
export function announce(text: string) {
  const element = prepareAnnouncements().appendChild(document.createElement('div'));
  element.textContent = text;
  setTimeout(() => element.remove(), REMOVAL_DELAY);
}
