import { runInThisContext } from 'node:vm';

// Kill each worker when it has finished. Node may need more than half a second to free its memory, and Jest
// would report the worker as stuck. A worker with unfinished work never reaches this point, so Jest still
// reports it.
// Add the exit handler as late as possible, so that all other exit handlers run first.
runInThisContext(`
  if (process.argv[1]?.includes('jest-worker'))
    globalThis.endAtOnce ??= process.once('beforeExit', () =>
      process.on('exit', () => process.kill(process.pid, 'SIGKILL')),
    );
`);
