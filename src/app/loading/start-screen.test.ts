import { setShowMemberQrCodeOnAppLaunchAction, updateUserAction } from '@/core/actions';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { chooseStartScreen } from './start-screen';

const { dispatch, getState } = stateStore;

/** Opens a member's application; "code" stands for the screen with the code of a member. */
function choose(wanted: string, membershipCode: string, prefersCode?: boolean) {
  const name = (screen: string) => (screen === 'code' ? 'MemberQrcodeModal' : screen);
  const value = { startScreen: { member: name(wanted), guest: 'App' } };
  SystemSettingService.register({ systemSettings: [{ name: 'theme.mobile.config', value }] });
  dispatch(updateUserAction({ user: { membershipCode } }));
  if (prefersCode !== undefined) dispatch(setShowMemberQrCodeOnAppLaunchAction(prefersCode));
  return chooseStartScreen() === 'MemberQrcodeModal' ? 'code' : chooseStartScreen();
}

test('the first start of a member with a code decides whether it may come first', () => {
  const decision = () => getState().config.showMemberQrCodeOnAppLaunch;
  expect([chooseStartScreen(), decision()]).toEqual(['App', null]);
  expect([choose('code', ''), decision()]).toEqual(['App', null]);
  expect([choose('code', 'M1'), decision()]).toEqual(['code', true]);
});

test.each([
  ['code', 'M1', true, 'code'],
  ['code', 'M1', false, 'App'],
  ['code', '', true, 'App'],
  ['App', 'M1', true, 'code'],
  ['App', 'M1', false, 'App'],
  ['Discover', '', true, 'Discover'],
])('the theme wants %s, the code is "%s", the customer prefers it: %s', (wanted, code, prefers, shown) => {
  expect(choose(wanted, code, prefers)).toBe(shown);
});
