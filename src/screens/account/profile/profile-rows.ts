import { __CONF__ } from '@/core/config';
import { dayjs } from '@/core/dates';
import { t } from '@/core/locale';
import type { DeliveryAddress, MetaDefinition, User } from '@/core/records';
import type { RouteName } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { SocialLoginService } from '@/services/account/social-login-service';

/** Labels and values are ready to show. */
export type ProfileRow = { id: string; section: string } & (
  | { componentName: 'UserItem'; label: string; value?: string | null }
  | { componentName: 'NavItem'; label: string; value?: string | null; routeName: RouteName }
  | { componentName: 'SocialLoginItem'; label: string; provider: string; isConnect: boolean }
  | { componentName: 'AddressItem'; address?: DeliveryAddress }
);

const NONE = '---';
const DETAILS = 'screens.profile.profileHeader';
const LINKS = 'screens.profile.navItem';

function birthday(date: string) {
  const format =
    t(`${DETAILS}.dateOfBirth.dateFormat`) || __CONF__.DATE_OF_BIRTH_FORMAT.join(' ').trim() || 'L';
  return dayjs(date).format(format);
}

function detailRows(user: Partial<User>): ProfileRow[] {
  const { salutation, dateOfBirth, gender, email } = user;
  const asked = SystemSettingService.get('account.user_registration_fields', {});
  const row = (
    id: string,
    name: 'salutation' | 'dateOfBirth' | 'gender' | 'phone' | 'email',
    value?: string | null,
  ) =>
    ({
      id,
      section: 'user',
      componentName: 'UserItem',
      label: t(`${DETAILS}.${name}.label`),
      value,
    }) as const;
  const named = (key: string, code?: string | null) =>
    code && code !== 'unspecified' ? t(`${key}.${code}`, { defaultValue: code }) : NONE;
  return [
    'salutation' in asked &&
      row('salutation', 'salutation', named(`${DETAILS}.salutation.values`, salutation)),
    row('date_of_birth', 'dateOfBirth', dateOfBirth ? birthday(dateOfBirth) : NONE),
    'gender' in asked &&
      row('gender', 'gender', named('screens.profileEdit.formField.gender.options', gender)),
    row('phone', 'phone', user.phoneData?.formatted || (user.phone === undefined ? NONE : user.phone)),
    row('email', 'email', email || NONE),
  ].filter((one) => one !== false);
}

function linkRows(user: Partial<User>, districts?: MetaDefinition): ProfileRow[] {
  const row = (id: string, section: string, routeName: RouteName, label: string, value?: string | null) =>
    ({ id, section, componentName: 'NavItem', routeName, label, value }) as const;
  const district = districts?.metaDefinitionValueListItems?.find(
    ({ value }) => value === user.meta?.userPreferDistrict,
  );
  const language = user.locale && t(`helpers.availableLocales.${user.locale}`, { defaultValue: user.locale });
  const approaches = SystemSettingService.get('account.login.mobile.supported_codes', []);
  const hasPasswords = approaches.includes('email') || approaches.includes('phone_password_v2');
  const takesReferrals = SystemSettingService.getThemeConfig(
    'screens.profile.enableApplyReferralCode',
    false,
  );
  const password = t(`${LINKS}.${user.passwordSetByUser ? 'passwordChange' : 'passwordNew'}`);
  return [
    row(
      'preferred-district',
      'userMeta',
      'UserPreferDistrictSelector',
      t(`${LINKS}.userPreferDistrict.label`),
      district?.name,
    ),
    row('preferred-language', 'userMeta', 'LanguagePicker', t(`${LINKS}.availableLocales.label`), language),
    ...(hasPasswords ? [row('change-password', 'password', 'PasswordChange', password)] : []),
    ...(takesReferrals
      ? [row('apply-referral-code', 'referral', 'ApplyReferralCode', t(`${LINKS}.referral`))]
      : []),
  ];
}

export const isConnected = (user: Partial<User>, provider: string) =>
  user.connectedSocialLoginProviders?.some((one) => one === provider) ?? false;

function socialRows(user: Partial<User>): ProfileRow[] {
  return (['facebook', 'apple'] as const)
    .filter((provider) => SocialLoginService.isEnabled(provider) || isConnected(user, provider))
    .map((provider) => ({
      id: `social-login-${provider}`,
      section: 'social',
      componentName: 'SocialLoginItem',
      label: t(`screens.profile.socialLoginItem.${provider}`),
      provider,
      isConnect: isConnected(user, provider),
    }));
}

export const profileRows = (user: Partial<User>, districts?: MetaDefinition) => [
  ...detailRows(user),
  ...linkRows(user, districts),
  ...socialRows(user),
];

/** The last social account may go only when the customer can still sign in with e-mail and password. */
export const mayDisconnect = ({
  connectedSocialLoginProviders,
  passwordSetByUser,
  isSysGeneratedEmail,
  email,
}: Partial<User>) =>
  (connectedSocialLoginProviders?.length ?? 0) > 1 ||
  (passwordSetByUser === true && !isSysGeneratedEmail && Boolean(email));
