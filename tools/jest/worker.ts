import { runInThisContext } from 'node:vm';

// Jest counts a worker as stuck that takes half a second to end, and Node may need that long to free its memory. A
// worker that waits for something does not come here, and is still reported.
runInThisContext(`
  if (process.argv[1]?.includes('jest-worker'))
    globalThis.endAtOnce ??= process.on('exit', () => process.kill(process.pid, 'SIGKILL'));
`);
