import { runInThisContext } from 'node:vm';

// Jest reports a leak when a worker takes over half a second to exit, and Node needs longer than that to free a
// gigabyte of compiled modules. `process.exit()` skips the freeing; a real leak still keeps `beforeExit` from firing.
// The `process` of a test is only a copy, so this runs outside the sandbox.
runInThisContext(`
  if (process.send && !process.listenerCount('beforeExit')) process.once('beforeExit', () => process.exit());
`);
