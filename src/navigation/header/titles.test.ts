/*
 * Tests how a header gets its title text and how the text is fitted into the available width.
 * Titles come from a route parameter, a translation key or a rule that looks at parameters or the
 * store. The sizing tests depend on the device's font scale, and the cart test on the order method
 * in the shared store, so these tests set that state themselves where it matters.
 */
import { PixelRatio } from 'react-native';
import { refreshOrderMethodAction } from '@/core/actions';
import type { Header } from '@/core/routes';
import { stateStore } from '@/core/store';
import { getHeaderTitle, getTitleSize, needsSecondLine } from './titles';

const titleKey = 'navigation.moreMenuHome.title';

// Each row gives a header, the route's parameters and the expected title. An empty override falls
// back to the header's own title unless `keepsEmptyTitle` is set, while a missing one falls back
// in both cases. An override that isn't text, such as 5, gives undefined. An address with the id 0
// counts as saved, because only null and undefined mean a new address.
it.each<[Header, object, string | undefined]>([
  [{ title: titleKey }, { title: 'Other' }, 'Help'],
  [{ title: titleKey, titleParam: 'title' }, { title: 'Other' }, 'Other'],
  [{ title: titleKey, titleParam: 'title' }, { title: '' }, 'Help'],
  [{ title: titleKey, titleParam: 'title', keepsEmptyTitle: true }, { title: '' }, ''],
  [{ title: titleKey, titleParam: 'title', keepsEmptyTitle: true }, {}, 'Help'],
  [{ titleParam: 'title' }, { title: 5 }, undefined],
  [{ title: 'addressEdit' }, { address: { id: 0 } }, 'Edit Address'],
  [{ title: 'addressEdit' }, { address: { id: null } }, 'New Address'],
  [{ title: 'addressEdit', titleParam: 'headerTitle' }, { headerTitle: 'Where to?' }, 'Where to?'],
  [{ title: 'passwordChange' }, {}, 'Change Password'],
  [{ title: 'passwordChange' }, { passwordSetByUser: false }, 'Add Password'],
  [{ title: 'customerRanks' }, {}, 'Choose a Plan'],
  [{ title: 'signIn' }, { mode: 'register' }, 'Sign Up'],
  [{ title: 'signIn' }, { mode: 'nonsense' }, 'Sign In'],
])('resolves the header %j with the parameters %j to the title "%s"', (header, params, title) => {
  expect(getHeaderTitle(header, { ...params })).toBe(title);
});

// At a font scale of 1, the 27 characters of the second title take 27 × 0.65 × 16 = 280.8, which
// is more than 270, so the size drops to 14. The 7 Chinese characters count as 1 each and take 7 ×
// 16 = 112.
it.each([
  ['Membership', 200, 16],
  ['Membership Upgrade / Extend', 270, 14],
  ['會籍升級／續會', 200, 16],
])('fits "%s" into a width of %d with the font size %d', (title, space, size) => {
  expect(getTitleSize(title, space)).toBe(size);
});

it('wraps a header title when a larger text size makes it too wide for one line', () => {
  const getFontScale = jest.spyOn(PixelRatio, 'getFontScale');
  const isWrapped = (scale: number) => {
    getFontScale.mockReturnValue(scale);
    return needsSecondLine('Lanvoy Kitchen Sheung Wan', 235);
  };
  // The title has 25 characters, so at a scale of 1 it takes 25 × 0.65 × 14 = 227.5 of the 235
  // available. An effective scale above about 1.03 is enough to wrap it.
  expect([1, 1.35].map(isWrapped)).toEqual([false, true]);
  getFontScale.mockRestore();
});

it('includes the order method in the cart title', () => {
  const getTitle = (method: object) => {
    stateStore.dispatch(refreshOrderMethodAction(method));
    return getHeaderTitle({ title: 'cart' }, {});
  };
  expect(getTitle({})).toBe('Cart');
  // The code `other` has no title of its own, so the lookup moves on to the commerce type.
  expect(getTitle({ code: 'other', commerceType: 'dineIn' })).toBe('Dine-in Cart');
  // The code is looked up before the commerce type, so it decides when the two disagree.
  expect(getTitle({ code: 'take_away', commerceType: 'dineIn' })).toBe('Take-Away Cart');
  // The dining mode comes first in the lookup and outranks the code.
  expect(getTitle({ code: 'dineIn', extraCartMeta: { diningMode: 'pickup' } })).toBe('Take-Away Cart');
});
