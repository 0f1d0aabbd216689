// The first test of a file also compiles the screens that it opens, which takes long on a busy machine.
jest.setTimeout(180_000);

// Nobody reads what passing tests print, so a warning or an error fails the test that has not expected it.
const printed: string[] = [];
for (const level of ['warn', 'error'] as const) {
  const print = console[level];
  console[level] = (...texts: unknown[]) => {
    printed.push(texts.map(String).join(' '));
    print(...texts);
  };
}
function expectNothingPrinted() {
  const texts = printed.splice(0);
  if (texts.length) throw new Error(`This was printed, and not expected:\n${texts.join('\n')}`);
}
afterEach(expectNothingPrinted);
// The screen of the last test is taken down after that.
afterAll(expectNothingPrinted);
