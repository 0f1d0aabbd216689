import { format } from 'node:util';

const expected = [
  /^Found screens with the same name nested/,
  /^Non-serializable values were found in the navigation state/,
  // A payment page that opens by itself replaces the list of methods while that still changes its header.
  /^The action 'SET_PARAMS' with payload {"params":{}} was not handled by any navigator/,
  // Journeys end a sign-in or cut the connection to see what follows.
  /^The application starts without a cart/,
  /^The (data of the customer cannot be loaded|order cannot be declined) {\s+generalError: { code: 401/,
];

// Jest prints a stack of a hundred lines with each warning, which hides the failure.
console.debug = () => {};
for (const level of ['warn', 'error'] as const) {
  console[level] = (...parts) => {
    const text = format(...parts);
    if (!expected.some((pattern) => pattern.test(text)))
      process.stderr.write(`${level} in "${expect.getState().currentTestName}": ${text.slice(0, 600)}\n`);
  };
}
