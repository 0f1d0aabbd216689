/*
 * Checks that failures reach the reporting service with useful request details but no secrets.
 * Requests go to a test shop server, and `startErrorReporting` routes logger calls through
 * `logTracker` to a fake service. That fake collects the sent reports and keeps the start options,
 * which the tests then inspect.
 */
import * as api from '@/api';
import { SET_API_ENDPOINT } from '@/core/action-types';
import { logger } from '@/core/logger';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { deviceFake } from '@/platform/device/fake';
import { reportingFake } from '@/platform/reporting/fake';
import { setupTestServer } from '../../../shop-server/testing';
import { logTracker, startErrorReporting } from './log-tracker';

// `log-tracker` reads the token once, while it is being imported, and sends nothing if the token
// is empty. Jest hoists this mock above the imports, so the token is set in time.
jest.mock('@/core/config', () => {
  const actual = jest.requireActual('@/core/config');
  return { ...actual, __CONF__: { ...actual.__CONF__, ROLLBAR_CLIENT_ACCESS_TOKEN: 'abc' } };
});
jest.spyOn(console, 'error').mockImplementation(() => {});

const shop = setupTestServer();
beforeEach(reportingFake.reset);

test('reports the path and status of failed requests without any secrets', async () => {
  stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
  startErrorReporting();
  const secrets = { password: 'secret-1', token: 'secret-2', email: 'nobody@example.com' };
  const signInFailure = await api
    .createSession({ approach: 'email', ...secrets })
    .catch((failure) => failure);
  const cartFailure = await api.fetchCart({ id: 'secret-3' }).catch((failure) => failure);
  // Only the message, stack, request and code are picked from a failure, so the added `config`
  // headers must not appear in the report.
  logger.error('No sign-in', { ...signInFailure, config: { headers: { 'X-Auth-Token': 'secret-4' } } });
  logger.error('No cart', cartFailure);
  logger.error(
    'No coupon',
    await api.fetchCouponTokensByToken({ token: 'secret' }).catch((failure) => failure),
  );
  const warnSpy = jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
  logger.warn('Only for the console');
  expect(warnSpy).toHaveBeenCalled();

  // `toMatchObject` also compares array lengths, so exactly three reports prove that the warning
  // was not sent. IDs in paths appear as `:id`.
  expect(reportingFake.sentReports).toMatchObject([
    {
      level: 'error',
      text: '[Lanvoy] No sign-in',
      data: { error: { request: { method: 'POST', path: 'sessions', status: 422 }, code: 40003 } },
    },
    { data: { error: { request: { method: 'GET', path: 'carts/:id', status: 404 } } } },
    { data: { error: { request: { path: 'coupon_tokens/by_token/:id' } } } },
  ]);
  // Each test credential contains "secret", so one pattern finds them all. The device ID may
  // appear only as a hash.
  expect(JSON.stringify(reportingFake.sentReports)).not.toMatch(new RegExp(`secret|${deviceFake.id}`));
  expect(reportingFake.options?.scrub).toEqual(expect.arrayContaining(['authToken', 'auth_token']));
});

test('hides secrets in reports of unhandled failures', () => {
  startErrorReporting();
  const describeFailure = reportingFake.options!.describeFailure!;
  const error = new Error('x');
  // An `Error` passes through unchanged, `undefined` and `false` become null, and other text has
  // its secrets masked.
  expect([error, undefined, false, 'token=1'].map(describeFailure)).toEqual([
    error,
    null,
    null,
    'token=[hidden]',
  ]);
});

test('sends verbose reports only if the theme enables them', () => {
  const report = { message: 'QRCODE_SCAN', error: { message: { data: 'abc' } } };
  // The theme setting is not registered yet, so the fallback `false` applies and this report is
  // dropped. Only the identical call after `register` is sent.
  logTracker.verbose(report);
  logTracker.debug({ message: 'never' });
  const value = { verboseErrorLogging: true };
  SystemSettingService.register({ systemSettings: [{ name: 'theme.mobile.config', value }] });
  logTracker.verbose(report);
  expect(reportingFake.sentReports).toMatchObject([{ data: { error: { message: { data: 'abc' } } } }]);
});
