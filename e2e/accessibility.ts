import { setTimeout as pause } from 'node:timers/promises';
import type { Locator, Page } from 'playwright-core';
import { findAccessibilityIssues, inspectScreen } from './axe';

/**
 * Names of the screens that have already been checked. Jest loads this module separately for each test file,
 * so every file checks each of its screens once.
 */
const checkedScreens = new Set<string>();
/**
 * The latest check of each page. The next check waits for it, because axe-core cannot run twice at the same
 * time.
 */
const lastCheckByPage = new WeakMap<Page, Promise<void>>();
const pagesInTest = new Set<Page>();
const collectedIssues: string[] = [];
let isEnabled = false;

/**
 * Returns the visible screen's name, or undefined if the screen is still loading or has already been checked.
 */
async function findUncheckedScreenName(page: Page, evenIfLoading: boolean) {
  const { name, isLoading } = await inspectScreen(page);
  // Skip loading screens instead of waiting for them, because some tests must act before the response
  // arrives.
  if (!name || (isLoading && !evenIfLoading)) return undefined;
  const fullName = isLoading ? `${name} (loading)` : name;
  return checkedScreens.has(fullName) ? undefined : fullName;
}

async function checkNewScreen(page: Page, evenIfLoading: boolean) {
  const name = await findUncheckedScreenName(page, evenIfLoading);
  if (!name) return;
  const issues = await findAccessibilityIssues(page);
  // Discard the issues if another screen has opened in the meantime. They may belong to either screen.
  if ((await findUncheckedScreenName(page, evenIfLoading)) !== name) return;
  checkedScreens.add(name);
  collectedIssues.push(...issues.map((issue) => `${name}\n  ${issue}`));
}

function queueCheck(page: Page, { evenIfLoading = false } = {}) {
  const previousCheck = lastCheckByPage.get(page);
  if (!previousCheck) return;
  pagesInTest.add(page);
  const nextCheck = previousCheck
    .then(() => checkNewScreen(page, evenIfLoading))
    .catch((error: Error) => {
      const isPageGone = page.isClosed() || /context was destroyed|axe is not defined/.test(error.message);
      if (!isPageGone) collectedIssues.push(`The accessibility check failed: ${error.message}`);
    });
  lastCheckByPage.set(page, nextCheck);
  return nextCheck;
}

type AsyncMethod = (...args: unknown[]) => Promise<unknown>;

/** Wraps the given methods of `target`, so that each call runs `hook` first and waits for it. */
function runBefore<T>(target: T, methodNames: (keyof T)[], hook: (instance: T, args: unknown[]) => unknown) {
  const methods = target as Record<keyof T, AsyncMethod>;
  for (const name of methodNames) {
    const method = methods[name];
    methods[name] = async function (this: T, ...args) {
      await hook(this, args);
      return method.apply(this, args);
    };
  }
}

let areLocatorsWatched = false;

/** Runs the accessibility check before each locator action, such as a click. */
function watchLocators(prototype: Locator) {
  areLocatorsWatched = true;
  const actionNames = ['click', 'dblclick', 'tap', 'check', 'fill', 'press', 'pressSequentially'] as const;
  runBefore(prototype, [...actionNames], async (locator, args) => {
    // Wait for the element first, as the action itself does. Otherwise, the check could run on the previous
    // screen.
    const { timeout } = (args.at(-1) ?? {}) as { timeout?: number };
    await locator.waitFor({ state: 'attached', timeout });
    await queueCheck(locator.page());
  });
}

/**
 * Checks the accessibility of each new screen or dialog before the test interacts with it or leaves it. Each
 * screen is checked only once per test file.
 */
export function watchAccessibility(page: Page) {
  if (!isEnabled) return page;
  lastCheckByPage.set(page, Promise.resolve());
  pagesInTest.add(page);
  if (!areLocatorsWatched) watchLocators(Object.getPrototypeOf(page.locator('body')));
  runBefore(page, ['goto', 'goBack', 'goForward', 'reload', 'close'], () => queueCheck(page));
  runBefore(page.keyboard, ['press'], () => queueCheck(page));
  runBefore(page.mouse, ['click'], () => queueCheck(page));
  return page;
}

/**
 * Turns on the automatic accessibility checks. They are off by default, so that scripts outside the tests can
 * use `openShop` without them.
 */
export function enableAccessibilityChecks() {
  isEnabled = true;
}

/** Checks the screens that are visible at the end of a test. Returns all issues found during the test. */
export async function takeAccessibilityIssues() {
  for (const page of pagesInTest) {
    const isLoading = () =>
      inspectScreen(page).then(
        (screen) => screen.isLoading,
        () => false,
      );
    for (let attempts = 0; attempts < 10 && (await isLoading()); attempts++) await pause(100);
    await queueCheck(page, { evenIfLoading: true });
  }
  pagesInTest.clear();
  return collectedIssues.splice(0);
}
