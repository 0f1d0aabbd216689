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

const RESTART = 'screens.languagePicker.locale.changeAlert';

export function LanguagePickerController({
  user,
  availableLocales,
  siteName,
}: LanguagePickerControllerProps) {
  const navigator = useNavigator();
  const dispatch = useAppDispatch();
  const scope = useRequestScope();
  const [selected, setSelected] = useState<string>(Locale.currentLocale);
  const locale = availableLocales.find((code) => code === selected);

  async function saveToAccount() {
    const { user: saved } = await updateUser({ user: { id: user.id, locale } }, scope);
    const store = () => dispatch(updateUserAction({ user: saved }));
    // The account may already have had the language, chosen on another device.
    if (locale && saved.locale && Locale.resolve(saved.locale) !== Locale.currentLocale())
      return alertRestartNeeded(saved.locale, RESTART, store);
    store();
    navigator.back();
  }

  const [onSubmit, submitting] = useAction(() => {
    if (user.isLoggedIn && user.id) return saveToAccount();
    if (locale === Locale.currentLocale()) navigator.back();
    else if (locale) alertRestartNeeded(locale, RESTART);
  });

  return (
    <LanguagePickerView
      rows={availableLocales.map((value) => ({
        value,
        name: t(`helpers.availableLocales.${value}`, { defaultValue: value }),
      }))}
      selected={locale}
      submitting={submitting}
      siteName={siteName}
      showFootnotes={user.isLoggedIn}
      onSelect={setSelected}
      onSubmit={onSubmit}
    />
  );
}
