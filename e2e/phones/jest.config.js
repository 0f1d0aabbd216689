const { availableParallelism, totalmem } = require('node:os');
const { projects, workerIdleMemoryLimit } = require('../../jest.config');

const { moduleNameMapper, transformIgnorePatterns } = projects[0];

/** The memory for each worker, in bytes. A worker needs up to 1.7 GB. With less, laptops would swap. */
const WORKER_MEMORY = 2e9;

/** Runs every end-to-end test twice: once with the app's iOS files, and once with its Android files. */
module.exports = {
  rootDir: '../..',
  testTimeout: 240_000,
  workerIdleMemoryLimit,
  maxWorkers: Math.max(1, Math.min(availableParallelism(), Math.floor(totalmem() / WORKER_MEMORY))),
  testSequencer: '<rootDir>/e2e/phones/sequencer.js',
  projects: ['ios', 'android'].map((os) => ({
    displayName: os,
    rootDir: `${__dirname}/../..`,
    preset: `jest-expo/${os}`,
    testEnvironment: '<rootDir>/e2e/phones/harness/environment.js',
    roots: ['<rootDir>/e2e/phones'],
    testMatch: ['**/*.test.ts'],
    setupFiles: ['<rootDir>/tools/jest/performance.ts', '<rootDir>/tools/jest/worker.ts'],
    setupFilesAfterEnv: [
      '<rootDir>/e2e/retry.ts',
      '<rootDir>/e2e/phones/harness/console.ts',
      '<rootDir>/e2e/phones/harness/native-modules.ts',
    ],
    moduleNameMapper,
    transformIgnorePatterns,
  })),
};
