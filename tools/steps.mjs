// Runs and prints the steps of `npm test` and `npm run e2e`.
import { exitWithError } from './machine.mjs';

/** Runs a step and prints how long it takes. Exits if the step returns a false value. */
export async function runStep(name, step) {
  const startTime = Date.now();
  console.log(`\n— ${name}`);
  if (!(await step())) exitWithError(`${name} failed. See the errors above.`);
  console.log(`  ${((Date.now() - startTime) / 1000).toFixed(1)} s`);
}
