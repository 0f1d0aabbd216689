/*
 * Runs the browser's title setter through one continuous sequence of screen changes, using fake
 * timers to trigger each delayed update. The steps depend on their order, because the module
 * remembers the site title and the previous page.
 */
import { announce } from '../announce';
import { setPageTitle } from '.';

jest.unmock('.');
jest.mock('../announce', () => ({ announce: jest.fn() }));

it('updates the document title and announces the page when the screen changes', () => {
  jest.useFakeTimers();
  // Set this before the first update, which takes the site title from it without the "(3) "
  // prefix.
  document.title = '(3) Lanvoy';
  const getLastAnnouncement = () => jest.mocked(announce).mock.lastCall?.[0];

  const removeListTitle = setPageTitle('Clothes');
  jest.runAllTimers();
  expect([document.title, getLastAnnouncement()]).toEqual(['(3) Clothes – Lanvoy', 'Clothes']);

  removeListTitle();
  const removeTitles = [setPageTitle('Wool coat', true), setPageTitle('Product Details')];
  // The delay has not passed yet, so the old title remains.
  expect(document.title).toBe('(3) Clothes – Lanvoy');
  jest.runAllTimers();
  expect([document.title, getLastAnnouncement()]).toEqual(['(3) Wool coat – Lanvoy', 'Wool coat']);

  for (const removeTitle of removeTitles) removeTitle();
  jest.runAllTimers();
  // With no titles left, the update does not call back, and the last title stays.
  expect(document.title).toBe('(3) Wool coat – Lanvoy');
  const removeShopTitle = setPageTitle('');
  jest.runAllTimers();
  expect([document.title, getLastAnnouncement()]).toEqual(['(3) Lanvoy', 'Lanvoy']);

  // A new screen is announced even if it has the same title as the previous one.
  removeShopTitle();
  const previousCallCount = jest.mocked(announce).mock.calls.length;
  const removeSignInTitle = setPageTitle('Sign In', false, 'entry');
  jest.runAllTimers();
  removeSignInTitle();
  setPageTitle('Sign In', false, 'form');
  jest.runAllTimers();
  expect(jest.mocked(announce).mock.calls.slice(previousCallCount)).toEqual([['Sign In'], ['Sign In']]);
});
