import * as api from '@/api';
import { SET_API_ENDPOINT } from '@/core/action-types';
import { logger } from '@/core/logger';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { deviceFake } from '@/platform/device/fake';
import { reportingFake } from '@/platform/reporting/fake';
import { setupTestServer } from '../../../shop-server/testing';
import { logTracker, startReporting } from './log-tracker';

jest.mock('@/core/config', () => {
  const actual = jest.requireActual('@/core/config');
  return { ...actual, __CONF__: { ...actual.__CONF__, ROLLBAR_CLIENT_ACCESS_TOKEN: 'abc' } };
});
jest.spyOn(console, 'error').mockImplementation(() => {});

const shop = setupTestServer();
beforeEach(reportingFake.reset);

test('a report tells where a request went and how it was answered, and nothing else of it', async () => {
  stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
  startReporting();
  const secrets = { password: 'secret-1', token: 'secret-2', email: 'nobody@example.com' };
  const failure = await api.createSession({ approach: 'email', ...secrets }).catch((reason) => reason);
  const cart = await api.fetchCart({ id: 'secret-3' }).catch((reason) => reason);
  logger.error('No sign-in', { ...failure, config: { headers: { 'X-Auth-Token': 'secret-4' } } });
  logger.error('No cart', cart);
  logger.error(
    'No coupon',
    await api.fetchCouponTokensByToken({ token: 'secret' }).catch((reason) => reason),
  );
  const warned = jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
  logger.warn('Only for the console');
  expect(warned).toHaveBeenCalled();

  expect(reportingFake.sent).toMatchObject([
    {
      level: 'error',
      text: '[Lanvoy] No sign-in',
      data: { error: { request: { method: 'POST', path: 'sessions', status: 422 }, code: 40003 } },
    },
    { data: { error: { request: { method: 'GET', path: 'carts/:id', status: 404 } } } },
    { data: { error: { request: { path: 'coupon_tokens/by_token/:id' } } } },
  ]);
  expect(JSON.stringify(reportingFake.sent)).not.toMatch(new RegExp(`secret|${deviceFake.id}`));
  expect(reportingFake.options?.scrub).toEqual(expect.arrayContaining(['authToken', 'auth_token']));
});

test('what nobody has handled is put into words, unless nothing has happened', () => {
  startReporting();
  const describe = reportingFake.options!.describe!;
  const error = new Error('x');
  expect([error, undefined, false, 'token=1'].map(describe)).toEqual([error, null, null, 'token=[hidden]']);
});

test('some reports are made only while the theme asks for them', () => {
  const report = { message: 'QRCODE_SCAN', error: { message: { data: 'abc' } } };
  logTracker.verbose(report);
  logTracker.debug({ message: 'never' });
  const value = { verboseErrorLogging: true };
  SystemSettingService.register({ systemSettings: [{ name: 'theme.mobile.config', value }] });
  logTracker.verbose(report);
  expect(reportingFake.sent).toMatchObject([{ data: { error: { message: { data: 'abc' } } } }]);
});
