import { convertKeysToCamelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { Navigator } from '@/core/navigator';
import type { User } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { isUserProfileComplete } from '@/helpers/validation';

/** The names of all fields that the profile form can contain, in the order of the form. */
export const PROFILE_FORM_FIELDS = [
  'salutation',
  'firstName',
  'lastName',
  'gender',
  'dateOfBirth',
  'email',
  'password',
  'phone',
  'metaUserPreferDistrict',
  'locale',
];

/**
 * Returns the settings of the fields that the profile check covers. Omits fields that the form can't contain,
 * because customers could never fill them in. Also omits the district, because the user record has it in
 * `meta`, which is never checked.
 */
function getCheckedFields() {
  const fields: Record<string, { required?: boolean } | null> = convertKeysToCamelCase(
    SystemSettingService.get('account.user_edit_profile_fields') ?? {},
  );
  return Object.fromEntries(
    Object.entries(fields).filter(
      ([name]) => PROFILE_FORM_FIELDS.includes(name) && name !== 'metaUserPreferDistrict',
    ),
  );
}

/**
 * Returns whether the customer can continue. If the shop requires a complete profile and some fields are
 * missing, opens a dialog that offers to edit the profile.
 */
export function validateUserProfile(user: Partial<User>, navigator: Pick<Navigator, 'navigate'>) {
  const isCheckEnabled = SystemSettingService.getThemeConfig('enableUserProfileCheck', false);
  if (!isCheckEnabled || isUserProfileComplete({ user, config: getCheckedFields() })) return true;
  navigator.navigate('ModalDialog', {
    title: t('ui.incompleteUserProfileModal.title'),
    html: t('ui.incompleteUserProfileModal.html'),
    text: t('ui.incompleteUserProfileModal.text'),
    buttons: [
      {
        text: t('ui.incompleteUserProfileModal.buttons.editProfile'),
        onPress: () => navigator.navigate('ProfileHome'),
      },
      { text: t('ui.incompleteUserProfileModal.buttons.cancel'), outlined: true },
    ],
  });
  return false;
}
