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

/** The texts of the title when the customer has chosen this method among some. */
function show({ code, selectStoreApproach, ...choice }: Method, ...others: string[]) {
  const available = [{ code, selectStoreApproach }, ...others.map((other) => ({ code: other }))];
  const availableOrderMethod = available.map((entry) => ({ ...entry, uiPosition: ['panel|button'] }));
  SystemSettingService.register({
    systemSettings: [{ name: 'theme.mobile.config', value: { availableOrderMethod } }],
  });
  stateStore.dispatch(refreshOrderMethodAction({ code, ...choice }));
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

it.each<[string[], Parameters<typeof show>]>([
  [['Shop'], [{ code: 'ecom' }]],
  [['Table 12'], [{ code: 'dineIn', selectStoreApproach: { nfc: true }, table: '12' }]],
  [['Central'], [{ code: 'takeAway', selectStoreApproach: { user: true }, store: { id: 5 } }]],
  [
    ['Take-Away:', 'Online Store'],
    [{ code: 'takeAway', selectStoreApproach: { user: true }, store: { id: 'warehouse' } }, 'ecom'],
  ],
])('reads %j', (texts, given) => {
  expect(show(...given)).toEqual(texts);
  expect(navigate).not.toHaveBeenCalled();
});

it('returns to the shop when the choice is no longer complete', () => {
  const choice = { code: 'takeAway', selectStoreApproach: { user: true } };
  show(choice);
  expect(navigate).toHaveBeenCalledWith('ShopHome');
  screen.unmount();
  navigate.mockClear();
  stateStore.dispatch({ type: 'SET_CURRENT_ROUTE', currentRoute: { routeName: 'ShopHome' } });
  show(choice);
  expect(navigate).not.toHaveBeenCalled();
});
