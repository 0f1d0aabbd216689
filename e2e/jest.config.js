/** Journeys share one bundle and run one after another, so that their timing is that of a single customer. */
module.exports = {
  rootDir: '..',
  preset: 'jest-expo/node',
  testMatch: ['<rootDir>/e2e/*.test.ts'],
  modulePathIgnorePatterns: ['<rootDir>/dist/', '<rootDir>/ios/', '<rootDir>/android/'],
  setupFilesAfterEnv: ['<rootDir>/e2e/setup.ts'],
  // The accessibility checks run inside the journeys' own time.
  testTimeout: 120_000,
  maxWorkers: 2,
};
