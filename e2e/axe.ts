import { readFileSync } from 'node:fs';
import { setTimeout as pause } from 'node:timers/promises';
import type { AxeResults, RunOptions } from 'axe-core';
import type { Page } from 'playwright-core';

const AXE_OPTIONS: RunOptions = {
  runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'],
  resultTypes: ['violations'],
  // Skip the contents of frames, which the shop or its payment provider writes. The names of the frames are
  // still checked.
  iframes: false,
  // Don't load style sheets and media again, because some tests count the requests of a page.
  preload: false,
};

// Scripts for the page are strings, because the compiler could add helpers that the page does not have.
const INSPECT_SCRIPT = `{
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
 * Resolves when nothing has changed for three frames, or after one second if the page never comes to rest.
 */
const WAIT_SCRIPT = `new Promise((resolve) => {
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

/** Returns a name for the visible screens and dialogs, and whether they are still loading. */
export const inspectScreen = (page: Page) =>
  page.evaluate<{ name: string; isLoading: boolean }>(INSPECT_SCRIPT);

export const waitForAnimations = (page: Page) => page.evaluate(WAIT_SCRIPT);

/** Runs axe-core once. Returns the issues by rule and element. */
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
 * Returns the violations of WCAG 2.2 AA on the page. Only reports issues that are still there after two
 * pauses, because text can have too little contrast while it fades in.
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
