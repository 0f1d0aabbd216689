/*
 * Builds the requests that read and change the customer's account, register the device for push
 * messages and record events. Account requests either name a user ID in the path or use the
 * unversioned `me` routes, which need no ID. Both update requests pass through `pickFields`, so a
 * field that is not on the respective list never reaches the server.
 */
import { getLocaleParam } from '@/core/locale';
import type { Json } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { shopNow } from '@/core/shop-clock';
import { device } from '@/platform/device';
import { apiCallbacks } from '../api-callbacks';
import { joinWithCommas } from '../builders/build';
import { getDeviceUDID, type Query } from '../client';
import { createEndpoint, type Id, isRecordOrList } from '../endpoint';

export const fetchUser = createEndpoint('fetchUser', {
  recordKey: 'user',
  request: ({ id }: { id: Id }) => {
    // Runs while the request is being built, before there is a response. Without an ID or a
    // registered callback, nothing happens.
    if (id) apiCallbacks.onUserFetched?.();
    // Only the boolean `true` turns this on; a string such as `'true'` does not. When it is off,
    // the date range is left out, because spreading `false` adds no keys.
    const includesSpending = SystemSettingService.getThemeConfig('showTotalSpending', false) === true;
    // With the default of 12, the range starts on the same day twelve months ago and ends today.
    const spendingWindowInMonths = SystemSettingService.getThemeConfig('totalSpendingWindowInMonths', 12);
    return {
      path: ['users', { id }],
      query: {
        includes: joinWithCommas(['affiliation_data', 'meta', includesSpending && 'order_price_information']),
        ...(includesSpending && {
          order_confirmed_at_gteq: shopNow().subtract(spendingWindowInMonths, 'month').format('YYYY-MM-DD'),
          order_confirmed_at_lteq: shopNow().format('YYYY-MM-DD'),
        }),
      },
    };
  },
});

export const fetchMe = createEndpoint('fetchMe', {
  request: () => ({ isUnversioned: true, path: ['me.json'], query: { miniMe: true, type: 'mobile' } }),
  // Returns just these four keys and renames `deliveryAddresses` to snake case. Other parts of the
  // response are dropped.
  parseResponse: ({ coupons, deliveryAddresses, meta, user }): Record<string, Json> => ({
    coupons,
    delivery_addresses: deliveryAddresses,
    meta,
    user,
  }),
});

/**
 * The fields that `updateUser` may send. `UserChanges` is derived from this list, so adding a name
 * here extends both the type and the request body.
 */
const EDITABLE_FIELDS = [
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

/**
 * Tests whether the key is present, not its value, so null and empty values are kept. Picking
 * `email` and `phone` from `{ id: 5, email: null }` gives `{ email: null }`.
 */
const pickFields = (record: Query, names: readonly string[]) =>
  Object.fromEntries(names.filter((name) => name in record).map((name) => [name, record[name]]));

type UserChanges = Partial<Record<(typeof EDITABLE_FIELDS)[number], unknown>>;

export const updateUser = createEndpoint('updateUser', {
  method: 'put',
  recordKey: 'user',
  // The ID is used in the path and is left out of the body, as it is not an editable field.
  // Spreading `user` turns an undefined user into an empty object, on which the `in` test does not
  // throw.
  request: ({ user }: { user: UserChanges & { id: Id } }) => ({
    path: ['users', { id: user?.id }],
    query: { includes: 'meta' },
    body: { data: { user: pickFields({ ...user }, EDITABLE_FIELDS) } },
  }),
});

interface ProfileFields extends Query {
  locale?: string | null;
}

export const updateMe = createEndpoint('updateMe', {
  method: 'put',
  request: ({ fields = {} }: { fields?: ProfileFields }) => {
    const allowedFields = pickFields(fields, [
      'firstName',
      'lastName',
      'email',
      'phone',
      'smsToken',
      'dateOfBirth',
      'sex',
    ]);
    // Unlike `updateUser`, this drops empty values, so a field cannot be cleared here. `{
    // firstName: 'Ann', phone: '' }` sends just the first name. `locale` is not on the list above,
    // so it is added separately below.
    const nonEmptyFields = Object.fromEntries(Object.entries(allowedFields).filter(([, value]) => value));
    return {
      isUnversioned: true,
      path: ['me'],
      query: { locale: null },
      body: { user: { ...nonEmptyFields, locale: getLocaleParam(fields) || undefined } },
    };
  },
});

export const deleteUser = createEndpoint('deleteUser', {
  method: 'delete',
  request: ({ id }: { id: Id }) => ({ path: ['users', { id }], body: { data: { user: {} } } }),
});

export const fetchUserAffiliationData = createEndpoint('fetchUserAffiliationData', {
  recordKey: 'affiliationData',
  isRecordValid: isRecordOrList,
  request: ({ id }: { id: Id }) => ({ path: ['users', { id }, 'affiliation_data'] }),
});

export const fetchAuthentications = createEndpoint('fetchAuthentications', {
  recordKey: 'authentications',
  isRecordValid: isRecordOrList,
  request: () => ({ isUnversioned: true, path: ['me/authentications'] }),
});

/**
 * The web has no push service here, so its notification type is undefined.
 */
const PUSH_SERVICES = { ios: 'apns', android: 'fcm', web: undefined };

/** Registers the push token of this device. */
export const updateCurrentDevice = createEndpoint('updateCurrentDevice', {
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

export const createMetric = createEndpoint('createMetric', {
  method: 'post',
  // Asynchronous because the user agent has to be awaited. `extraParams` is spread last, so `{
  // productId: 7 }` replaces the null placeholder and the remaining IDs are still sent as null. It
  // can also replace fixed values such as `eventValue`.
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
  // Keeps just `metric` from the response.
  parseResponse: ({ metric }): { metric: Json } => ({ metric }),
});
