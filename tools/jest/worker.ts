import { runInThisContext } from 'node:vm';

// Kill workers that have finished. Node may need more than half a second to free their memory, and Jest would
// report them as stuck. Workers that still wait for something don't get here, so Jest still reports those.
// Other exit handlers run first.
runInThisContext(`
  if (process.argv[1]?.includes('jest-worker'))
    globalThis.endAtOnce ??= process.once('beforeExit', () =>
      process.on('exit', () => process.kill(process.pid, 'SIGKILL')),
    );
`);
