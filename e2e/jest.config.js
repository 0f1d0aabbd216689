/** Journeys share one bundle; only a few files run at once, since each keeps a browser and a server busy. */
module.exports = {
  rootDir: '..',
  preset: 'jest-expo/node',
  roots: ['<rootDir>/e2e'],
  testMatch: ['**/e2e/*.test.ts'],
  setupFiles: ['<rootDir>/tools/jest/worker.ts'],
  setupFilesAfterEnv: ['<rootDir>/e2e/retry.ts', '<rootDir>/e2e/setup.ts'],
  // The accessibility checks run inside the journeys' own time.
  testTimeout: 120_000,
  maxWorkers: 3,
};
