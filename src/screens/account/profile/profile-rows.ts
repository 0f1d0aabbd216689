/*
 * Turns the customer's data and the shop's settings into the list of rows for the profile screen.
 * `getProfileRows` joins the personal details, the links to other screens and the social accounts,
 * in that order. Each row carries its section and the name of the component that draws it, so the
 * view needs no knowledge of settings. The functions also decide which rows are left out, and they
 * have no side effects. The connection checks are shared with the controller, so the switches and
 * the disconnect action follow the same data.
 */
import { __CONF__ } from '@/core/config';
import { dayjs } from '@/core/dates';
import { t } from '@/core/locale';
import type { DeliveryAddress, MetaDefinition, User } from '@/core/records';
import type { RouteName } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { SocialLoginService } from '@/services/account/social-login-service';

/** A row on the profile screen. Labels and values are already translated and formatted. */
export type ProfileRow = { id: string; section: string } & (
  | { componentName: 'UserItem'; label: string; value?: string | null }
  | { componentName: 'NavItem'; label: string; value?: string | null; routeName: RouteName }
  | { componentName: 'SocialLoginItem'; label: string; provider: string; isConnect: boolean }
  | { componentName: 'AddressItem'; address?: DeliveryAddress }
);

/**
 * Shown for details without a value, so that the row still has a second line.
 */
const VALUE_PLACEHOLDER = '---';
const DETAIL_KEY_PREFIX = 'screens.profile.profileHeader';
const LINK_KEY_PREFIX = 'screens.profile.navItem';

/**
 * Uses the first format that isn't empty: the translation, then the configured parts joined by
 * spaces, then the localized "L" format. The parts "DD", "MM" and "YYYY" give "DD MM YYYY".
 * Trimming matters when all parts are empty, because joining them leaves only spaces, which would
 * count as a format.
 */
function formatBirthday(date: string) {
  const format =
    t(`${DETAIL_KEY_PREFIX}.dateOfBirth.dateFormat`) || __CONF__.DATE_OF_BIRTH_FORMAT.join(' ').trim() || 'L';
  return dayjs(date).format(format);
}

/**
 * Salutation and gender appear only if the registration settings contain their key. The key alone
 * counts, so a field that is present but optional is still shown. Conditions that fail put `false`
 * in the array, and the final filter removes it.
 */
function getDetailRows(user: Partial<User>): ProfileRow[] {
  const { salutation, dateOfBirth, gender, email } = user;
  const registrationFields = SystemSettingService.get('account.user_registration_fields', {});
  // `as const` keeps `componentName` as the literal "UserItem" instead of a plain string, which
  // the `ProfileRow` union needs to recognize the row type.
  const createRow = (
    id: string,
    name: 'salutation' | 'dateOfBirth' | 'gender' | 'phone' | 'email',
    value?: string | null,
  ) =>
    ({
      id,
      section: 'user',
      componentName: 'UserItem',
      label: t(`${DETAIL_KEY_PREFIX}.${name}.label`),
      value,
    }) as const;
  // A missing, empty or "unspecified" value becomes the placeholder. A value without a translation
  // is shown as it is stored, rather than as a translation key.
  const translateValue = (keyPrefix: string, value?: string | null) =>
    value && value !== 'unspecified'
      ? t(`${keyPrefix}.${value}`, { defaultValue: value })
      : VALUE_PLACEHOLDER;
  return [
    'salutation' in registrationFields &&
      createRow(
        'salutation',
        'salutation',
        translateValue(`${DETAIL_KEY_PREFIX}.salutation.values`, salutation),
      ),
    createRow('date_of_birth', 'dateOfBirth', dateOfBirth ? formatBirthday(dateOfBirth) : VALUE_PLACEHOLDER),
    'gender' in registrationFields &&
      createRow('gender', 'gender', translateValue('screens.profileEdit.formField.gender.options', gender)),
    createRow(
      'phone',
      'phone',
      user.phoneData?.formatted || (user.phone === undefined ? VALUE_PLACEHOLDER : user.phone),
    ),
    createRow('email', 'email', email || VALUE_PLACEHOLDER),
  ].filter((row) => row !== false);
}

/**
 * The district and language rows are always present. The password and referral code rows depend on
 * the shop's settings.
 */
function getLinkRows(user: Partial<User>, districtDefinition?: MetaDefinition): ProfileRow[] {
  const createRow = (
    id: string,
    section: string,
    routeName: RouteName,
    label: string,
    value?: string | null,
  ) => ({ id, section, componentName: 'NavItem', routeName, label, value }) as const;
  // The customer's data stores the value of the district, so its name has to be looked up in the
  // definition. Until the definition is available, or if no item matches, the row appears without
  // a name.
  const preferredDistrict = districtDefinition?.metaDefinitionValueListItems?.find(
    ({ value }) => value === user.meta?.userPreferDistrict,
  );
  // A locale without a translated name is shown as its code. Without a locale, the row has just
  // its label.
  const languageName =
    user.locale && t(`helpers.availableLocales.${user.locale}`, { defaultValue: user.locale });
  const signInMethods = SystemSettingService.get('account.login.mobile.supported_codes', []);
  // Either method is enough. A list with only "email" shows the password row, while an empty list
  // hides it.
  const supportsPasswords = signInMethods.includes('email') || signInMethods.includes('phone_password_v2');
  const supportsReferralCodes = SystemSettingService.getThemeConfig(
    'screens.profile.enableApplyReferralCode',
    false,
  );
  // A customer who hasn't set a password, or for whom this is unknown, sees the label for a new
  // password. Both labels open the same screen.
  const passwordLabel = t(`${LINK_KEY_PREFIX}.${user.passwordSetByUser ? 'passwordChange' : 'passwordNew'}`);
  return [
    createRow(
      'preferred-district',
      'userMeta',
      'UserPreferDistrictSelector',
      t(`${LINK_KEY_PREFIX}.userPreferDistrict.label`),
      preferredDistrict?.name,
    ),
    createRow(
      'preferred-language',
      'userMeta',
      'LanguagePicker',
      t(`${LINK_KEY_PREFIX}.availableLocales.label`),
      languageName,
    ),
    ...(supportsPasswords ? [createRow('change-password', 'password', 'PasswordChange', passwordLabel)] : []),
    ...(supportsReferralCodes
      ? [createRow('apply-referral-code', 'referral', 'ApplyReferralCode', t(`${LINK_KEY_PREFIX}.referral`))]
      : []),
  ];
}

/**
 * A missing provider list counts as not connected.
 */
export const isProviderConnected = (user: Partial<User>, provider: string) =>
  user.connectedSocialLoginProviders?.some((item) => item === provider) ?? false;

/**
 * A provider that is turned off stays in the list while it is connected, so that the customer can
 * still disconnect it. Once disconnected, its row disappears.
 */
function getSocialLoginRows(user: Partial<User>): ProfileRow[] {
  return (['facebook', 'apple'] as const)
    .filter((provider) => SocialLoginService.isEnabled(provider) || isProviderConnected(user, provider))
    .map((provider) => ({
      id: `social-login-${provider}`,
      section: 'social',
      componentName: 'SocialLoginItem',
      label: t(`screens.profile.socialLoginItem.${provider}`),
      provider,
      isConnect: isProviderConnected(user, provider),
    }));
}

/**
 * Rows of the same section must stay next to each other in this order: details, preferences,
 * password, referral code, social accounts.
 */
export const getProfileRows = (user: Partial<User>, districtDefinition?: MetaDefinition) => [
  ...getDetailRows(user),
  ...getLinkRows(user, districtDefinition),
  ...getSocialLoginRows(user),
];

/**
 * Returns whether the customer can disconnect a social account. The last connected account can be
 * disconnected only if the customer can still sign in with an e-mail address and a password.
 */
export const canDisconnectProvider = ({
  connectedSocialLoginProviders,
  passwordSetByUser,
  isSysGeneratedEmail,
  email,
}: Partial<User>) =>
  (connectedSocialLoginProviders?.length ?? 0) > 1 ||
  (passwordSetByUser === true && !isSysGeneratedEmail && Boolean(email));
