import { runInThisContext } from 'node:vm';

// Node frees the heap of a process that ends by itself. After many test files this takes longer than Jest waits for a
// worker, which then counts as stuck.
const worker: NodeJS.Process = runInThisContext('process');
const isWorker = worker.argv[1]?.includes('jest-worker');
if (isWorker && !worker.listeners('exit').includes(worker.exit)) worker.on('exit', worker.exit);
