/*
 * Gathers what the language picker needs: the user from the store, and the offered locales and
 * site name from the system settings, with empty fallbacks.
 */
import { SystemSettingService } from '@/core/settings';
import { useAppSelector } from '@/core/store';
import { LanguagePickerController } from './LanguagePickerController';

export function LanguagePickerContainer() {
  const user = useAppSelector(({ userProfile }) => userProfile.user);
  return (
    <LanguagePickerController
      user={user}
      availableLocales={SystemSettingService.get('user.locale.available_locales.mobile', [])}
      siteName={SystemSettingService.get('frontend.site_name', '')}
    />
  );
}
