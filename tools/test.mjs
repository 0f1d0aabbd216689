// npm test: runs the checks, and the unit and component tests. Needs only Node.
import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import { exitWithError, installPackages, root, runJest } from './machine.mjs';
import { runStep } from './steps.mjs';

/** The names of the checks, and the scripts that Node runs for them. */
const checks = [
  ['Type check for phones', ['node_modules/typescript/bin/tsc', '-p', 'tsconfig.json']],
  ['Type check for browsers', ['node_modules/typescript/bin/tsc', '-p', 'tsconfig.web.json']],
  ['Lint', ['node_modules/@biomejs/biome/bin/biome', 'check', '--error-on-warnings', '.']],
  ['Conventions', ['tools/conventions.mjs']],
];

/** Runs all checks at the same time. Exits if some of them fail, and prints only their output. */
async function runChecks() {
  const options = { cwd: root, maxBuffer: Number.POSITIVE_INFINITY };
  const failedChecks = [];
  await Promise.all(
    checks.map(([name, args]) =>
      promisify(execFile)(process.execPath, args, options).catch(({ stdout, stderr, message }) =>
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
