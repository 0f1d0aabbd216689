import { readFileSync } from 'node:fs';
import { setTimeout as pause } from 'node:timers/promises';
import type { AxeResults, RunOptions } from 'axe-core';
import type { Page } from 'playwright-core';

const OPTIONS: RunOptions = {
  runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'],
  resultTypes: ['violations'],
  // What a frame shows is written by the shop or its payment provider; the frame's own name is still checked.
  iframes: false,
  // Loading style sheets and media again would add requests that journeys count.
  preload: false,
};

// Code for the page is kept in strings, so that no compiler adds helpers to it.
const LOOK = `{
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

/** Resolves when nothing has moved for a few frames; what moves without end is given up on after a second. */
const STILLNESS = `new Promise((resolve) => {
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

/** Names the screen or the dialog in front, and tells whether it still shows a spinner or a skeleton. */
export const inspectScreen = (page: Page) => page.evaluate<{ name: string; isLoading: boolean }>(LOOK);

export const waitForAnimations = (page: Page) => page.evaluate(STILLNESS);

/** The findings of one run, by rule and element. */
async function runAxe(page: Page) {
  if (!(await page.evaluate('Boolean(window.axe)'))) {
    await page.evaluate(`${readFileSync(require.resolve('axe-core/axe.min.js'), 'utf8')}; undefined`);
  }
  const violations = await page.evaluate<AxeResults['violations']>(
    `axe.run(document, ${JSON.stringify(OPTIONS)}).then((results) => results.violations)`,
  );
  return new Map(
    violations.flatMap(({ id, nodes }) =>
      nodes.map(({ target, html, failureSummary = '' }) => {
        const element = html.replace(/ (class|style)="[^"]*"/g, '').slice(0, 200);
        const reason = failureSummary.replace(/Fix (any|all) of the following:/g, '').replace(/\s+/g, ' ');
        return [`${id} ${target}`, `${id}: ${element}\n   ${reason}`] as const;
      }),
    ),
  );
}

/**
 * What axe-core finds against WCAG 2.2 AA on the page. A finding counts only if it is still there after each of
 * two pauses, so that a text halfway through a fade is not taken for a pale one.
 */
export async function findAccessibilityIssues(page: Page): Promise<string[]> {
  await waitForAnimations(page);
  let findings = await runAxe(page);
  for (const delay of [400, 1200]) {
    if (findings.size === 0) break;
    await pause(delay);
    await waitForAnimations(page);
    const before = findings;
    findings = new Map([...(await runAxe(page))].filter(([key]) => before.has(key)));
  }
  return [...findings.values()];
}
