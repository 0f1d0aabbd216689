// Journeys run on real timers, so an overloaded machine can fail one. It gets a second try, and the first failure is printed.
jest.retryTimes(1, { logErrorsBeforeRetry: true });
