import { format } from 'node:util';

const expectedMessagePatterns = [
  /^Found screens with the same name nested/,
  /^Non-serializable values were found in the navigation state/,
  // React Navigation logs this if a payment page opens automatically and replaces the list of payment
  // methods, because the list still tries to update its header.
  /^The action 'SET_PARAMS' with payload {"params":{}} was not handled by any navigator/,
  // The app logs these errors in tests that expire the session or disconnect the phone.
  /^Could not load the cart on launch/,
  /^(Could not load the member's data|Failed to decline an order) {\s+generalError: { code: 401/,
];

// Print warnings and errors without Jest's stack traces, which are a hundred lines long and hide the actual
// failure.
console.debug = () => {};
for (const level of ['warn', 'error'] as const) {
  console[level] = (...args) => {
    const message = format(...args);
    if (!expectedMessagePatterns.some((pattern) => pattern.test(message)))
      process.stderr.write(`${level} in "${expect.getState().currentTestName}": ${message.slice(0, 600)}\n`);
  };
}
