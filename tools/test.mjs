// npm test: runs all checks. Needs Node and Chrome or Chromium.
import { ensureWebKit, exitWithError, findBrowser, getBinPath, installPackages, run } from './machine.mjs';

installPackages();
const browserPath = findBrowser();
const hasWebKit = ensureWebKit();
const { bundleForBrowser, runAndroidBundle, startShop } = await import('./application.mjs');

const steps = [
  ['Type check for phones', () => run(getBinPath('tsc'), ['-p', 'tsconfig.json'])],
  ['Type check for browsers', () => run(getBinPath('tsc'), ['-p', 'tsconfig.web.json'])],
  ['Lint', () => run(getBinPath('biome'), ['check', '--error-on-warnings', '.'])],
  ['Conventions', () => run(process.execPath, ['tools/conventions.mjs'])],
  ['Unit and component tests', () => run(getBinPath('jest'), [])],
  [
    'Android launch',
    async () => {
      const { address, server } = await startShop(0);
      const report = runAndroidBundle(address);
      server.kill();
      return report;
    },
  ],
  [
    'End-to-end tests for iOS and Android',
    () => run(getBinPath('jest'), ['--config', 'e2e/phones/jest.config.js']),
  ],
  ['Browser bundle', () => bundleForBrowser() ?? true],
  [
    'End-to-end tests in the browser',
    () =>
      run(
        getBinPath('jest'),
        ['--config', 'e2e/jest.config.js', ...(hasWebKit ? [] : ['--testPathIgnorePatterns', 'webkit.test'])],
        { env: { ...process.env, BROWSER_PATH: browserPath } },
      ),
  ],
];

for (const [name, step] of steps) {
  const startTime = Date.now();
  console.log(`\n— ${name}`);
  if (!(await step())) exitWithError(`${name} failed. See the errors above.`);
  console.log(`  ${((Date.now() - startTime) / 1000).toFixed(1)} s`);
}
console.log('\nAll checks passed.\n');
if (!hasWebKit)
  console.log('Skipped the end-to-end tests in WebKit, which need webkit2gtk-driver and xvfb.\n');
