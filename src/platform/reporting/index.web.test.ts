import { reporting } from '.';

jest.unmock('.');

const sentReports: unknown[][] = [];
const mockSend = (...args: unknown[]) => {
  (args.pop() as () => void)();
  sentReports.push(args);
};
const mockRollbarConstructor = jest.fn();
jest.mock('rollbar', () => ({
  __esModule: true,
  default: class {
    constructor(configuration: object) {
      mockRollbarConstructor(configuration);
    }
    error = mockSend;
    debug = () => {
      throw new Error('broken client');
    };
  },
}));
const waitForReports = () => new Promise((resolve) => setTimeout(resolve, 20));
const startReporting = (token: string) =>
  reporting.start({ token, environment: 'production', codeVersion: '6.5.20.1.web', scrub: ['token'] });

it('sends reports to Rollbar, or to the console if there is no token', async () => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation();
  startReporting('');
  reporting.send('error', 'first', {});
  expect(consoleError).toHaveBeenCalledWith('first', {});

  startReporting('abc');
  reporting.send('error', 'second', { a: 1 });
  const failure = new Error('nobody handled this');
  // Simulate errors that occur before the Rollbar client has loaded.
  window.dispatchEvent(new ErrorEvent('error', { error: failure }));
  window.dispatchEvent(Object.assign(new Event('unhandledrejection'), { reason: 'a text' }));
  await waitForReports();
  expect(sentReports).toEqual([
    ['second', { a: 1 }],
    [failure, {}],
    ['a text', {}],
  ]);
  expect(mockRollbarConstructor).toHaveBeenCalledWith(
    expect.objectContaining({ accessToken: 'abc', scrubFields: ['token'], autoInstrument: false }),
  );
  const report = { level: 'error', request: { url: 'https://shop.example/user/coupons/tokens/T1' } };
  mockRollbarConstructor.mock.calls[0][0].transform(report);
  expect(report).toEqual({ level: 'error' });

  const consoleWarn = jest.spyOn(console, 'warn').mockImplementation();
  reporting.send('debug', 'third', {});
  await waitForReports();
  expect(consoleWarn).toHaveBeenCalled();
});
