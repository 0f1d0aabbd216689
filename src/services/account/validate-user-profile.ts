import { t } from '@/core/locale';
import type { Navigator } from '@/core/navigator';
import type { User } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { isUserProfileComplete } from '@/helpers/validation';

/**
 * Returns whether the customer can continue. If the shop requires a complete profile and some fields are
 * missing, opens a dialog that offers to edit the profile.
 */
export function validateUserProfile(user: Partial<User>, navigator: Pick<Navigator, 'navigate'>) {
  const config = SystemSettingService.get('account.user_edit_profile_fields');
  const isCheckEnabled = SystemSettingService.getThemeConfig('enableUserProfileCheck', false);
  if (!isCheckEnabled || isUserProfileComplete({ user, config })) return true;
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
