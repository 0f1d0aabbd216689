import { setTimeout as pause } from 'node:timers/promises';
import type { Locator, Page } from 'playwright-core';
import { findAccessibilityIssues, inspectScreen } from './axe';

/** Jest loads this module anew for each file, so each screen is checked once a file. */
const checked = new Set<string>();
/** The watched pages, each with its latest check: axe-core runs only once at a time. */
const checks = new WeakMap<Page, Promise<void>>();
const usedInTest = new Set<Page>();
const reports: string[] = [];
let isOn = false;

/** The name under which the screen in front would be checked, unless it has been already. */
async function dueName(page: Page, evenIfLoading: boolean) {
  const { name, isLoading } = await inspectScreen(page);
  // A screen that is loading is not waited for: the journey may mean to act before the reply comes.
  if (!name || (isLoading && !evenIfLoading)) return undefined;
  const fullName = isLoading ? `${name} (loading)` : name;
  return checked.has(fullName) ? undefined : fullName;
}

async function checkIfNew(page: Page, evenIfLoading: boolean) {
  const name = await dueName(page, evenIfLoading);
  if (!name) return;
  const findings = await findAccessibilityIssues(page);
  // The screen has changed by itself meanwhile, so the findings may belong to either.
  if ((await dueName(page, evenIfLoading)) !== name) return;
  checked.add(name);
  reports.push(...findings.map((finding) => `${name}\n  ${finding}`));
}

function check(page: Page, { evenIfLoading = false } = {}) {
  const previous = checks.get(page);
  if (!previous) return;
  usedInTest.add(page);
  const next = previous
    .then(() => checkIfNew(page, evenIfLoading))
    .catch((error: Error) => {
      const hasLeft = page.isClosed() || /context was destroyed|axe is not defined/.test(error.message);
      if (!hasLeft) reports.push(`The check itself failed: ${error.message}`);
    });
  checks.set(page, next);
  return next;
}

type Step = (...args: unknown[]) => Promise<unknown>;

/** Makes the named methods run `first` before they do their own work. */
function precede<T>(owner: T, names: (keyof T)[], first: (self: T, args: unknown[]) => unknown) {
  const steps = owner as Record<keyof T, Step>;
  for (const name of names) {
    const step = steps[name];
    steps[name] = async function (this: T, ...args) {
      await first(this, args);
      return step.apply(this, args);
    };
  }
}

let watchesLocators = false;

function watchLocators(prototype: Locator) {
  watchesLocators = true;
  const names = ['click', 'dblclick', 'tap', 'check', 'fill', 'press', 'pressSequentially'] as const;
  precede(prototype, [...names], async (locator, args) => {
    // The step would wait for its element too, and only then is it on the screen that it means.
    const { timeout } = (args.at(-1) ?? {}) as { timeout?: number };
    await locator.waitFor({ state: 'attached', timeout });
    await check(locator.page());
  });
}

/** Checks a screen or dialog that is new to this file before each step that acts on the page or leaves it. */
export function watchAccessibility(page: Page) {
  if (!isOn) return page;
  checks.set(page, Promise.resolve());
  usedInTest.add(page);
  if (!watchesLocators) watchLocators(Object.getPrototypeOf(page.locator('body')));
  precede(page, ['goto', 'goBack', 'goForward', 'reload', 'close'], () => check(page));
  precede(page.keyboard, ['press'], () => check(page));
  precede(page.mouse, ['click'], () => check(page));
  return page;
}

/** The journeys' set-up calls this; a script that only opens the shop is left alone. */
export function enableAccessibilityChecks() {
  isOn = true;
}

/** Checks the screens on which a test has ended, and hands over all that was found during it. */
export async function takeAccessibilityIssues() {
  for (const page of usedInTest) {
    const isLoading = () =>
      inspectScreen(page).then(
        (screen) => screen.isLoading,
        () => false,
      );
    for (let tries = 0; tries < 10 && (await isLoading()); tries++) await pause(100);
    await check(page, { evenIfLoading: true });
  }
  usedInTest.clear();
  return reports.splice(0);
}
