/*
 * Checks the returned decision and the dialog for a profile that holds only a first name, under
 * different required fields.
 */
import { SystemSettingService } from '@/core/settings';
import { validateUserProfile } from './validate-user-profile';

test.each([
  ['accepts a profile without a required field that the form can’t contain', ['occupation'], true],
  ['accepts a profile without a required district', ['meta_user_prefer_district'], true],
  ['rejects a profile without a required last name', ['occupation', 'last_name'], false],
])('%s', (_title, requiredFields, canContinue) => {
  // With the check disabled, validateUserProfile returns true before it considers the fields, so
  // the accepting rows would prove nothing.
  const settings = {
    'theme.mobile.config': { enableUserProfileCheck: true },
    'account.user_edit_profile_fields': Object.fromEntries(
      requiredFields.map((name) => [name, { required: true }]),
    ),
  };
  SystemSettingService.register({
    systemSettings: Object.entries(settings).map(([name, value]) => ({ name, value })),
  });
  const navigate = jest.fn();
  expect(validateUserProfile({ firstName: 'Ada' }, { navigate })).toBe(canContinue);
  // Opening the dialog is the single call, because its edit button navigates only when pressed.
  expect(navigate).toHaveBeenCalledTimes(canContinue ? 0 : 1);
});
