/*
 * Checks that the logger hides secrets in both of its outputs, the console and the reporter, and
 * that it survives a reporter that throws. The reporter is shared module state, so it is removed
 * after each test, together with the console spies.
 */
import { logger, setLogReporter } from './logger';

afterEach(() => {
  setLogReporter(null);
  jest.restoreAllMocks();
});

it('hides secrets in console output and error reports, even in nested data', () => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation();
  const reporter = jest.fn();
  setLogReporter(reporter);
  const request: Record<string, unknown> = {
    headers: { 'X-AUTH-TOKEN': 'secret' },
    body: JSON.stringify({ user: { password_confirmation: 'secret "x', name: 'Ann' } }),
    url: 'https://one.example/auth?sms_token=secret&transfer_token=secret&page=2',
    list: [{ identity_token: { value: 'secret' }, smsToken: '' }],
  };
  // Makes the data cyclic. The logger has to cope with the cycle and also break it in its output,
  // because `JSON.stringify` below throws an error on cyclic data.
  request.self = request;
  const failure = Object.assign(new Error('GET /me?token=secret failed'), { request });
  logger.error('Refused: {"accessToken":"secret"}', { failure });

  for (const call of [consoleError.mock.calls, reporter.mock.calls]) {
    const text = JSON.stringify(call);
    expect(text).not.toContain('secret');
    expect(text).toContain('Ann');
    expect(text).toContain('page=2');
  }
  expect(reporter).toHaveBeenCalledWith('error', expect.any(String), {
    failure: expect.objectContaining({ message: 'GET /me?token=[hidden] failed' }),
  });
});

it('keeps logging if the reporter throws an error', () => {
  jest.spyOn(console, 'info').mockImplementation();
  const consoleWarn = jest.spyOn(console, 'warn').mockImplementation();
  // Throws synchronously, inside the logger's own call, so an error that isn't caught there would
  // reach the caller.
  setLogReporter(() => {
    throw new Error('offline');
  });
  expect(() => logger.info('started')).not.toThrow();
  expect(consoleWarn).toHaveBeenCalled();
});
