// npm test: every check, on a machine with nothing but Node.
import { bin, findBrowser, findWebKit, installPackages, run, stop } from './machine.mjs';

installPackages();
const browser = findBrowser();
const hasWebKit = findWebKit();
const { bundleForBrowser, startPhone, startShop } = await import('./application.mjs');

const steps = [
  ['Types, as a phone resolves files', () => run(bin('tsc'), ['-p', 'tsconfig.json'])],
  ['Types, as a browser resolves files', () => run(bin('tsc'), ['-p', 'tsconfig.web.json'])],
  ['Lint', () => run(bin('biome'), ['check', '--error-on-warnings', '.'])],
  ['Conventions', () => run(process.execPath, ['tools/conventions.mjs'])],
  ['Unit and component tests', () => run(bin('jest'), [])],
  [
    'Start as on Android',
    async () => {
      const { address, server } = await startShop(0);
      const report = startPhone(address);
      server.kill();
      return report;
    },
  ],
  ['Journeys as iOS and Android', () => run(bin('jest'), ['--config', 'e2e/phones/jest.config.js'])],
  ['Bundle for the browser', () => bundleForBrowser() ?? true],
  [
    'Journeys in the browser',
    () =>
      run(
        bin('jest'),
        ['--config', 'e2e/jest.config.js', ...(hasWebKit ? [] : ['--testPathIgnorePatterns', 'webkit.test'])],
        { env: { ...process.env, BROWSER_PATH: browser } },
      ),
  ],
];

for (const [name, step] of steps) {
  const started = Date.now();
  console.log(`\n— ${name}`);
  if (!(await step())) stop(`${name}: failed, the lines above say where.`);
  console.log(`  ${((Date.now() - started) / 1000).toFixed(1)} s`);
}
console.log('\nEverything passes.\n');
if (!hasWebKit) console.log('Left out: the journeys in WebKit, which need webkit2gtk-driver and xvfb.\n');
