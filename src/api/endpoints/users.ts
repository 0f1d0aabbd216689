import { getLocaleParam } from '@/core/locale';
import type { Json } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { shopNow } from '@/core/shop-clock';
import { device } from '@/platform/device';
import { apiCallbacks } from '../api-callbacks';
import { joinWithCommas } from '../builders/build';
import { getDeviceUDID, type Query } from '../client';
import { endpoint, type Id, isRecordOrList } from '../endpoint';

export const fetchUser = endpoint('fetchUser', {
  recordKey: 'user',
  request: ({ id }: { id: Id }) => {
    if (id) apiCallbacks.onUserFetched?.();
    const withSpending = SystemSettingService.getThemeConfig('showTotalSpending', false) === true;
    const months = SystemSettingService.getThemeConfig('totalSpendingWindowInMonths', 12);
    return {
      path: ['users', { id }],
      query: {
        includes: joinWithCommas(['affiliation_data', 'meta', withSpending && 'order_price_information']),
        ...(withSpending && {
          order_confirmed_at_gteq: shopNow().subtract(months, 'month').format('YYYY-MM-DD'),
          order_confirmed_at_lteq: shopNow().format('YYYY-MM-DD'),
        }),
      },
    };
  },
});

export const fetchMe = endpoint('fetchMe', {
  request: () => ({ isUnversioned: true, path: ['me.json'], query: { miniMe: true, type: 'mobile' } }),
  parseResponse: ({ coupons, deliveryAddresses, meta, user }): Record<string, Json> => ({
    coupons,
    delivery_addresses: deliveryAddresses,
    meta,
    user,
  }),
});

const CHANGEABLE = [
  'affiliatedUserMembershipCode',
  'currentPassword',
  'dateOfBirth',
  'email',
  'emailToken',
  'firstName',
  'lastName',
  'locale',
  'gender',
  'mergeMeta',
  'password',
  'passwordConfirmation',
  'phone',
  'screenName',
  'smsToken',
  'salutation',
] as const;

const only = (record: Query, names: readonly string[]) =>
  Object.fromEntries(names.filter((name) => name in record).map((name) => [name, record[name]]));

type UserChanges = Partial<Record<(typeof CHANGEABLE)[number], unknown>>;

export const updateUser = endpoint('updateUser', {
  method: 'put',
  recordKey: 'user',
  request: ({ user }: { user: UserChanges & { id: Id } }) => ({
    path: ['users', { id: user?.id }],
    query: { includes: 'meta' },
    body: { data: { user: only({ ...user }, CHANGEABLE) } },
  }),
});

interface Fields extends Query {
  locale?: string | null;
}

export const updateMe = endpoint('updateMe', {
  method: 'put',
  request: ({ fields = {} }: { fields?: Fields }) => {
    const given = only(fields, ['firstName', 'lastName', 'email', 'phone', 'smsToken', 'dateOfBirth', 'sex']);
    const filled = Object.fromEntries(Object.entries(given).filter(([, value]) => value));
    return {
      isUnversioned: true,
      path: ['me'],
      query: { locale: null },
      body: { user: { ...filled, locale: getLocaleParam(fields) || undefined } },
    };
  },
});

export const deleteUser = endpoint('deleteUser', {
  method: 'delete',
  request: ({ id }: { id: Id }) => ({ path: ['users', { id }], body: { data: { user: {} } } }),
});

export const fetchUserAffiliationData = endpoint('fetchUserAffiliationData', {
  recordKey: 'affiliationData',
  isRecordValid: isRecordOrList,
  request: ({ id }: { id: Id }) => ({ path: ['users', { id }, 'affiliation_data'] }),
});

export const fetchAuthentications = endpoint('fetchAuthentications', {
  recordKey: 'authentications',
  isRecordValid: isRecordOrList,
  request: () => ({ isUnversioned: true, path: ['me/authentications'] }),
});

const PUSH_SERVICES = { ios: 'apns', android: 'fcm', web: undefined };

/** Tells the server where this device receives its notifications. */
export const updateCurrentDevice = endpoint('updateCurrentDevice', {
  method: 'put',
  request: ({ token }: { token: string | null | undefined }) => ({
    isUnversioned: true,
    path: ['me/devices/update_current'],
    required: [{ token }],
    body: {
      device: {
        notificationId: token,
        notificationType: PUSH_SERVICES[device.os],
        appBundleId: device.app.bundleId || undefined,
      },
    },
  }),
});

export const createMetric = endpoint('createMetric', {
  method: 'post',
  request: async ({
    eventName,
    eventData = {},
    extraParams,
  }: {
    eventName: string;
    eventData?: Query;
    extraParams?: Query;
  }) => ({
    isUnversioned: true,
    path: ['track_event'],
    body: {
      metric: {
        boothId: null,
        colorOptionId: null,
        itemId: null,
        major: null,
        minor: null,
        mlAlgorithmId: null,
        orderReferenceNumber: null,
        productId: null,
        refererProductId: null,
        sizeOptionId: null,
        storeId: null,
        userId: null,
        itemIds: [],
        deviceUdid: getDeviceUDID(),
        event: eventName,
        eventValue: 1,
        userAgent: await device.userAgent(),
        channel: 'mobile',
        eventData,
        ...extraParams,
      },
    },
  }),
  parseResponse: ({ metric }): { metric: Json } => ({ metric }),
});
