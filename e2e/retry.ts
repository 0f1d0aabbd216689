// End-to-end tests use real timers, so they can fail on an overloaded machine. Retry a failed test once, and
// print the first failure.
jest.retryTimes(1, { logErrorsBeforeRetry: true });
