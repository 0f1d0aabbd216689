import { reporting } from '.';

jest.unmock('.');

const sent: unknown[][] = [];
const mockSend = (...args: unknown[]) => {
  (args.pop() as () => void)();
  sent.push(args);
};
const mockCreated = jest.fn();
jest.mock('rollbar', () => ({
  __esModule: true,
  default: class {
    constructor(configuration: object) {
      mockCreated(configuration);
    }
    error = mockSend;
    debug = () => {
      throw new Error('broken client');
    };
  },
}));
const settle = () => new Promise((resolve) => setTimeout(resolve, 20));
const start = (token: string) =>
  reporting.start({ token, environment: 'production', codeVersion: '6.5.20.1.web', scrub: ['token'] });

it('writes reports to the console without a token, and sends them with one', async () => {
  const written = jest.spyOn(console, 'error').mockImplementation();
  start('');
  reporting.send('error', 'first', {});
  expect(written).toHaveBeenCalledWith('first', {});

  start('abc');
  reporting.send('error', 'second', { a: 1 });
  const failure = new Error('nobody handled this');
  // Before the client has loaded.
  window.dispatchEvent(new ErrorEvent('error', { error: failure }));
  window.dispatchEvent(Object.assign(new Event('unhandledrejection'), { reason: 'a text' }));
  await settle();
  expect(sent).toEqual([
    ['second', { a: 1 }],
    [failure, {}],
    ['a text', {}],
  ]);
  expect(mockCreated).toHaveBeenCalledWith(
    expect.objectContaining({ accessToken: 'abc', scrubFields: ['token'], autoInstrument: false }),
  );
  const report = { level: 'error', request: { url: 'https://shop.example/user/coupons/tokens/T1' } };
  mockCreated.mock.calls[0][0].transform(report);
  expect(report).toEqual({ level: 'error' });

  const warned = jest.spyOn(console, 'warn').mockImplementation();
  reporting.send('debug', 'third', {});
  await settle();
  expect(warned).toHaveBeenCalled();
});
