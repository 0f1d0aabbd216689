// Allow three minutes for each test. The first test in a file also compiles the screens that it opens, which
// can take a long time on a busy machine.
jest.setTimeout(180_000);

// Fail tests that print unexpected warnings or errors, because nobody reads the output of passing tests.
const printedMessages: string[] = [];
for (const level of ['warn', 'error'] as const) {
  const print = console[level];
  console[level] = (...values: unknown[]) => {
    printedMessages.push(values.map(String).join(' '));
    print(...values);
  };
}
function expectNoOutput() {
  const messages = printedMessages.splice(0);
  if (messages.length) throw new Error(`Unexpected warnings or errors:\n${messages.join('\n')}`);
}
afterEach(expectNoOutput);
// Check again at the end, because the last test's screen unmounts only after the check above.
afterAll(expectNoOutput);
