import { format } from 'node:util';

const expected = [
  /^InteractionManager has been deprecated/,
  /^Found screens with the same name nested/,
  /^Non-serializable values were found in the navigation state/,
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
