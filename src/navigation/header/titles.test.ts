import { PixelRatio } from 'react-native';
import { refreshOrderMethodAction } from '@/core/actions';
import type { Header } from '@/core/routes';
import { stateStore } from '@/core/store';
import { needsSecondLine, titleOf, titleSize } from './titles';

const key = 'navigation.moreMenuHome.title';

it.each<[Header, object, string | undefined]>([
  [{ title: key }, { title: 'Other' }, 'Help'],
  [{ title: key, titleParam: 'title' }, { title: 'Other' }, 'Other'],
  [{ title: key, titleParam: 'title' }, { title: '' }, 'Help'],
  [{ title: key, titleParam: 'title', keepsEmptyTitle: true }, { title: '' }, ''],
  [{ title: key, titleParam: 'title', keepsEmptyTitle: true }, {}, 'Help'],
  [{ titleParam: 'title' }, { title: 5 }, undefined],
  [{ title: 'addressEdit' }, { address: { id: 0 } }, 'Edit Address'],
  [{ title: 'addressEdit' }, { address: { id: null } }, 'New Address'],
  [{ title: 'addressEdit', titleParam: 'headerTitle' }, { headerTitle: 'Where to?' }, 'Where to?'],
  [{ title: 'passwordChange' }, {}, 'Change Password'],
  [{ title: 'passwordChange' }, { passwordSetByUser: false }, 'Add Password'],
  [{ title: 'customerRanks' }, {}, 'Choose a Plan'],
  [{ title: 'signIn' }, { mode: 'register' }, 'Sign Up'],
  [{ title: 'signIn' }, { mode: 'nonsense' }, 'Sign In'],
])('%j with %j reads %s', (header, params, title) => {
  expect(titleOf(header, { ...params })).toBe(title);
});

it.each([
  ['Membership', 200, 16],
  ['Membership Upgrade / Extend', 270, 14],
  ['會籍升級／續會', 200, 16],
])('%s has its size in a space of %d', (title, space, size) => {
  expect(titleSize(title, space)).toBe(size);
});

it('gives a name its second line earlier when the customer enlarges the text', () => {
  const textSize = jest.spyOn(PixelRatio, 'getFontScale');
  const isCut = (scale: number) => {
    textSize.mockReturnValue(scale);
    return needsSecondLine('Lanvoy Kitchen Sheung Wan', 235);
  };
  expect([1, 1.35].map(isCut)).toEqual([false, true]);
  textSize.mockRestore();
});

it('names the cart by the way to order', () => {
  const title = (method: object) => {
    stateStore.dispatch(refreshOrderMethodAction(method));
    return titleOf({ title: 'cart' }, {});
  };
  expect(title({})).toBe('Cart');
  expect(title({ code: 'other', commerceType: 'dineIn' })).toBe('Dine-in Cart');
  expect(title({ code: 'take_away', commerceType: 'dineIn' })).toBe('Take-Away Cart');
  expect(title({ code: 'dineIn', extraCartMeta: { diningMode: 'pickup' } })).toBe('Take-Away Cart');
});
