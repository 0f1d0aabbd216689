import { runInThisContext } from 'node:vm';

// Jest counts a worker as stuck that takes half a second to end, and Node may need that long to free its memory. A
// worker that waits for something does not come here, and is still reported. What else acts on exit comes first.
runInThisContext(`
  if (process.argv[1]?.includes('jest-worker'))
    globalThis.endAtOnce ??= process.once('beforeExit', () =>
      process.on('exit', () => process.kill(process.pid, 'SIGKILL')),
    );
`);
