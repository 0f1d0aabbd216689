import { readFileSync } from 'node:fs';
import { setTimeout as pause } from 'node:timers/promises';
import type { AxeResults, RunOptions } from 'axe-core';
import type { Page } from 'playwright-core';

const AXE_OPTIONS: RunOptions = {
  runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'],
  resultTypes: ['violations'],
  // Skip the contents of frames, which come from the shop's content editors or the payment provider. Frame
  // titles are still checked.
  iframes: false,
  // Don't let axe-core reload style sheets and media, because some tests count the page's requests.
  preload: false,
};

// Page scripts are strings, because compiled functions may call helpers that don't exist in the page.
const INSPECT_SCREEN_SCRIPT = `{
  const shown = (selector) => [...document.querySelectorAll(selector)].filter(
    (element) => !element.closest('[inert]') && getComputedStyle(element).visibility === 'visible',
  );
  const routes = shown('[data-route]').slice(-2).map((element) => element.dataset.route);
  const dialogs = shown('[role=dialog], [role=alertdialog]').map(
    (element) => 'dialog "' + (element.ariaLabel ?? '').replace(/\\d+/g, '0') + '"',
  );
  const waits = shown('[aria-busy=true], [role=progressbar]:not([aria-valuenow])');
  ({ name: [...routes, ...dialogs].join(' > '), isLoading: waits.some((element) => element.checkVisibility()) });
}`;

/**
 * Resolves when the page has not changed for three animation frames, or after one second if it keeps
 * changing.
 */
const WAIT_FOR_ANIMATIONS_SCRIPT = `new Promise((resolve) => {
  const end = performance.now() + 1000;
  let stillFrames = 0;
  const observer = new MutationObserver(() => { stillFrames = 0; });
  observer.observe(document.body, { subtree: true, childList: true, attributes: true });
  const isMoving = (animation) => animation.playState === 'running' && animation.effect.getTiming().iterations < Infinity;
  const frame = () => {
    stillFrames = document.getAnimations().some(isMoving) ? 0 : stillFrames + 1;
    if (stillFrames < 3 && performance.now() < end) return requestAnimationFrame(frame);
    observer.disconnect();
    resolve();
  };
  requestAnimationFrame(frame);
})`;

/** Returns a name that identifies the visible screens and dialogs, and whether they are still loading. */
export const inspectScreen = (page: Page) =>
  page.evaluate<{ name: string; isLoading: boolean }>(INSPECT_SCREEN_SCRIPT);

export const waitForAnimations = (page: Page) => page.evaluate(WAIT_FOR_ANIMATIONS_SCRIPT);

/** Runs axe-core once. Returns a description of each issue, keyed by rule and element. */
async function runAxe(page: Page) {
  if (!(await page.evaluate('Boolean(window.axe)'))) {
    await page.evaluate(`${readFileSync(require.resolve('axe-core/axe.min.js'), 'utf8')}; undefined`);
  }
  const violations = await page.evaluate<AxeResults['violations']>(
    `axe.run(document, ${JSON.stringify(AXE_OPTIONS)}).then((results) => results.violations)`,
  );
  return new Map(
    violations.flatMap(({ id, nodes }) =>
      nodes.map(({ target, html, failureSummary = '' }) => {
        const element = html.replace(/ (class|style)="[^"]*"/g, '').slice(0, 200);
        const summary = failureSummary.replace(/Fix (any|all) of the following:/g, '').replace(/\s+/g, ' ');
        return [`${id} ${target}`, `${id}: ${element}\n   ${summary}`] as const;
      }),
    ),
  );
}

/**
 * Returns the page's WCAG 2.2 AA violations. Ignores issues that disappear within two seconds, because text
 * has too little contrast while it fades in.
 */
export async function findAccessibilityIssues(page: Page): Promise<string[]> {
  await waitForAnimations(page);
  let issues = await runAxe(page);
  for (const delay of [400, 1200]) {
    if (issues.size === 0) break;
    await pause(delay);
    await waitForAnimations(page);
    const previousIssues = issues;
    issues = new Map([...(await runAxe(page))].filter(([key]) => previousIssues.has(key)));
  }
  return [...issues.values()];
}
