/**
 * Runs the end-to-end tests in a browser. Only a few test files run at once, because each file starts its own
 * browser and shop server.
 */
module.exports = {
  rootDir: '..',
  preset: 'jest-expo/node',
  roots: ['<rootDir>/e2e'],
  testMatch: ['**/e2e/*.test.ts'],
  setupFiles: ['<rootDir>/tools/jest/worker.ts'],
  setupFilesAfterEnv: ['<rootDir>/e2e/retry.ts', '<rootDir>/e2e/setup.ts'],
  // Allow enough time for the accessibility checks, which run during the tests.
  testTimeout: 120_000,
  maxWorkers: 5,
};
