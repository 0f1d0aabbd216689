// npm run e2e [text ...]: runs the end-to-end tests, or only the files whose names contain one of the texts.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { bundleForBrowser, runAndroidBundle, startShop } from './application.mjs';
import {
  ensureWebKit,
  exitWithError,
  findBrowser,
  findHeadlessShell,
  installPackages,
  root,
  runJest,
} from './machine.mjs';
import { runStep } from './steps.mjs';

const WEBKIT_TEST = 'webkit.test.ts';

const texts = process.argv.slice(2);
const isSelected = (name) =>
  !texts.length || texts.some((text) => name.toLowerCase().includes(text.toLowerCase()));
const findTests = (folder) =>
  readdirSync(join(root, folder)).filter((name) => name.endsWith('.test.ts') && isSelected(name));

const isLaunchSelected = isSelected('Android launch');
const phoneTests = findTests('e2e/phones');
const browserTests = findTests('e2e');
if (!isLaunchSelected && !phoneTests.length && !browserTests.length)
  exitWithError(`No end-to-end test has "${texts.join('" or "')}" in its file name.`);

installPackages();
const browserPath = browserTests.length ? findBrowser() : undefined;
const isWebKitMissing = browserTests.includes(WEBKIT_TEST) && !ensureWebKit();
if (isWebKitMissing && texts.length)
  exitWithError(`${WEBKIT_TEST} needs the Debian packages webkit2gtk-driver and xvfb.`);

/**
 * Returns a pattern for each selected file, because Jest would also find the texts in the project's path.
 * Returns none if no text is given, so that Jest runs all files.
 */
const getPatterns = (files) => (texts.length ? files.map((name) => `/${name}$`) : []);

async function launchOnAndroid() {
  const { address, server } = await startShop(0);
  const report = runAndroidBundle(address);
  server.kill();
  return report;
}

function runBrowserTests() {
  const args = ['--config', 'e2e/jest.config.js', ...getPatterns(browserTests)];
  if (isWebKitMissing) args.push('--testPathIgnorePatterns', `/${WEBKIT_TEST}$`);
  const env = { ...process.env, BROWSER_PATH: browserPath, HEADLESS_SHELL_PATH: findHeadlessShell() };
  return runJest(args, { env });
}

if (isLaunchSelected) await runStep('Android launch', launchOnAndroid);
if (phoneTests.length)
  await runStep('End-to-end tests for iOS and Android', () =>
    runJest(['--config', 'e2e/phones/jest.config.js', ...getPatterns(phoneTests)]),
  );
if (browserTests.length) {
  await runStep('Browser bundle', () => bundleForBrowser() ?? true);
  await runStep('End-to-end tests in the browser', runBrowserTests);
}
console.log('\nThe end-to-end tests passed.\n');
if (isWebKitMissing)
  console.log('Skipped the end-to-end tests in WebKit, which need webkit2gtk-driver and xvfb.\n');
