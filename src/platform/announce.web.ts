/** Longer than any browser takes to hand a text to the screen reader. */
const KEPT = 5000;

let region: HTMLElement | undefined;

function createRegion() {
  // An open dialog leaves an element of this name within reach.
  const host = document.body.appendChild(document.createElement('live-region'));
  host.style.cssText = 'position:fixed;top:0;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
  // In a closed root, so that a text which is also shown is found only once in the page.
  const created = host.attachShadow({ mode: 'closed' }).appendChild(document.createElement('div'));
  created.setAttribute('aria-live', 'polite');
  return created;
}

/** Called at start, since a live region must exist before its text changes. */
export function prepareAnnouncements() {
  region ??= createRegion();
  return region;
}

/** Each text is a line of its own, so that none replaces another that has yet to be spoken. */
export function announce(text: string) {
  const line = prepareAnnouncements().appendChild(document.createElement('div'));
  line.textContent = text;
  setTimeout(() => line.remove(), KEPT);
}
