/*
 * Lets the customer choose a language and applies it on submit. Signed-in customers save it to
 * their account first, while guests skip that request. A language that differs from the app's
 * current one leads to the restart alert, and an unchanged one just closes the screen.
 */
import { useState } from 'react';
import { updateUser } from '@/api/endpoints/users';
import { useRequestScope } from '@/api/scope';
import { useAction } from '@/components/hooks/action';
import { updateUserAction } from '@/core/actions';
import { Locale, t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import { useAppDispatch } from '@/core/store';
import type { UserProfileState } from '@/core/store/user-profile';
import { alertRestartNeeded } from '@/services/system/restart-alert';
import { LanguagePickerView } from './LanguagePickerView';

interface LanguagePickerControllerProps {
  user: UserProfileState['user'];
  availableLocales: string[];
  siteName: string;
}

const RESTART_ALERT_KEY = 'screens.languagePicker.locale.changeAlert';

export function LanguagePickerController({
  user,
  availableLocales,
  siteName,
}: LanguagePickerControllerProps) {
  const navigator = useNavigator();
  const dispatch = useAppDispatch();
  const scope = useRequestScope();
  // React calls a function passed as initial state once, on the first render, so the selection
  // starts at the current language.
  const [selectedLocale, setSelectedLocale] = useState<string>(Locale.currentLocale);
  // `undefined` if the selection is not offered: with `['en', 'fr']` and a current language of
  // `'de'`, no choice is preselected.
  const locale = availableLocales.find((code) => code === selectedLocale);

  async function saveLocaleToAccount() {
    const { user: savedUser } = await updateUser({ user: { id: user.id, locale } }, scope);
    // A function, because the moment differs: it runs at once if the language is unchanged, and
    // otherwise goes to the restart alert as a callback.
    const storeUser = () => dispatch(updateUserAction({ user: savedUser }));
    // Compare the saved language with the app's current language. Don't use the account's previous language,
    // because another device may have changed it.
    if (locale && savedUser.locale && Locale.toAvailableLocale(savedUser.locale) !== Locale.currentLocale())
      return alertRestartNeeded(savedUser.locale, RESTART_ALERT_KEY, storeUser);
    storeUser();
    navigator.back();
  }

  const [onSubmit, submitting] = useAction(() => {
    if (user.isLoggedIn && user.id) return saveLocaleToAccount();
    // Without an offered locale, neither branch runs and the screen stays open.
    if (locale === Locale.currentLocale()) navigator.back();
    else if (locale) alertRestartNeeded(locale, RESTART_ALERT_KEY);
  });

  return (
    <LanguagePickerView
      choices={availableLocales.map((value) => ({
        value,
        name: t(`helpers.availableLocales.${value}`, { defaultValue: value }),
      }))}
      selectedValue={locale}
      submitting={submitting}
      siteName={siteName}
      showFootnotes={user.isLoggedIn}
      onSelect={setSelectedLocale}
      onSubmit={onSubmit}
    />
  );
}
