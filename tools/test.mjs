// npm test: runs the checks, and the unit and component tests. Needs only Node.
import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import { exitWithError, getBinPath, installPackages, root, runJest } from './machine.mjs';
import { runStep } from './steps.mjs';

const checks = [
  ['Type check for phones', getBinPath('tsc'), ['-p', 'tsconfig.json']],
  ['Type check for browsers', getBinPath('tsc'), ['-p', 'tsconfig.web.json']],
  ['Lint', getBinPath('biome'), ['check', '--error-on-warnings', '.']],
  ['Conventions', process.execPath, ['tools/conventions.mjs']],
];

/** Runs all checks at the same time. Exits if some of them fail, and prints only their output. */
async function runChecks() {
  const options = { cwd: root, maxBuffer: Number.POSITIVE_INFINITY };
  const failedChecks = [];
  await Promise.all(
    checks.map(([name, program, args]) =>
      promisify(execFile)(program, args, options).catch(({ stdout, stderr, message }) =>
        failedChecks.push({ name, output: stdout + stderr || message }),
      ),
    ),
  );
  for (const { name, output } of failedChecks) console.error(`\n— ${name}\n${output.trim()}`);
  if (failedChecks.length)
    exitWithError(`Failed: ${failedChecks.map(({ name }) => name).join(', ')}. See the errors above.`);
  return true;
}

installPackages();
await runStep('Types, lint and conventions', runChecks);
await runStep('Unit and component tests', () => runJest([]));
console.log('\nAll checks and tests passed.\n');
