/*
 * Renders the title against the real store and settings service, with only the navigator's methods
 * replaced. `renderTitle` puts the settings and the order method in place before it renders, then
 * returns the texts, while `navigate` records whether the title sent the customer to the shop
 * home. The store is shared by the tests, so state that one test dispatches is still there in the
 * next.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { refreshOrderMethodAction } from '@/core/actions';
import { NavigatorContext, navigator } from '@/core/navigator';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { HeaderOrderMethodTitle } from './HeaderOrderMethodTitle';

const navigate = jest.fn(() => true);

type Method = Parameters<typeof refreshOrderMethodAction>[0];

/**
 * Renders the title for the given order method and returns the visible text. `otherCodes` are the codes of
 * the other available order methods.
 */
function renderTitle({ code, selectStoreApproach, ...selection }: Method, ...otherCodes: string[]) {
  const availableMethods = [
    { code, selectStoreApproach },
    ...otherCodes.map((otherCode) => ({ code: otherCode })),
  ];
  // The title counts only the methods filtered for `panel`, so every method needs that position to
  // affect the label.
  const availableOrderMethod = availableMethods.map((entry) => ({ ...entry, uiPosition: ['panel|button'] }));
  SystemSettingService.register({
    systemSettings: [{ name: 'theme.mobile.config', value: { availableOrderMethod } }],
  });
  stateStore.dispatch(refreshOrderMethodAction({ code, ...selection }));
  // Reports the focus immediately, because the title redirects only while its screen is focused.
  const onFocus = (listener: () => void) => {
    listener();
    return () => {};
  };
  render(
    <Provider store={stateStore}>
      <NavigatorContext value={{ ...navigator, navigate, isFocused: () => true, onFocus }}>
        <HeaderOrderMethodTitle title="Shop" />
      </NavigatorContext>
    </Provider>,
  );
  return screen.UNSAFE_getAllByType(Text).map(({ props }) => props.children);
}

beforeEach(() => {
  navigate.mockClear();
  stateStore.dispatch({ type: 'FETCH_STORES_SUCCESS', payload: [{ id: 5, name: 'Central' }], updatedAt: '' });
});

// With one method the label stays empty, so store 5 shows just `Central`. Adding `ecom` makes two
// methods, which brings up the `Take-Away:` label.
it.each<[string[], Parameters<typeof renderTitle>]>([
  [['Shop'], [{ code: 'ecom' }]],
  [['Table 12'], [{ code: 'dineIn', selectStoreApproach: { nfc: true }, table: '12' }]],
  [['Central'], [{ code: 'takeAway', selectStoreApproach: { user: true }, store: { id: 5 } }]],
  [
    ['Take-Away:', 'Online Store'],
    [{ code: 'takeAway', selectStoreApproach: { user: true }, store: { id: 'warehouse' } }, 'ecom'],
  ],
])('shows the title %j for the order method %j', (texts, args) => {
  expect(renderTitle(...args)).toEqual(texts);
  expect(navigate).not.toHaveBeenCalled();
});

it('opens the shop home when the order method is incomplete', () => {
  const incompleteMethod = { code: 'takeAway', selectStoreApproach: { user: true } };
  renderTitle(incompleteMethod);
  expect(navigate).toHaveBeenCalledWith('ShopHome');
  // Remove the first title and its recorded call, so that the last expectation covers only the
  // second rendering.
  screen.unmount();
  navigate.mockClear();
  stateStore.dispatch({ type: 'SET_CURRENT_ROUTE', currentRoute: { routeName: 'ShopHome' } });
  renderTitle(incompleteMethod);
  expect(navigate).not.toHaveBeenCalled();
});
