import { announce } from '../announce';
import { setPageTitle } from '.';

jest.unmock('.');
jest.mock('../announce', () => ({ announce: jest.fn() }));

it('names the page in its title and aloud, the thing shown before its screen', () => {
  jest.useFakeTimers();
  document.title = '(3) Lanvoy';
  const spoken = () => jest.mocked(announce).mock.lastCall?.[0];

  const leaveList = setPageTitle('Clothes');
  jest.runAllTimers();
  expect([document.title, spoken()]).toEqual(['(3) Clothes – Lanvoy', 'Clothes']);

  leaveList();
  const ends = [setPageTitle('Wool coat', true), setPageTitle('Product Details')];
  expect(document.title).toBe('(3) Clothes – Lanvoy');
  jest.runAllTimers();
  expect([document.title, spoken()]).toEqual(['(3) Wool coat – Lanvoy', 'Wool coat']);

  for (const end of ends) end();
  jest.runAllTimers();
  expect(document.title).toBe('(3) Wool coat – Lanvoy');
  const leaveShop = setPageTitle('');
  jest.runAllTimers();
  expect([document.title, spoken()]).toEqual(['(3) Lanvoy', 'Lanvoy']);

  // Another screen may have the same name.
  leaveShop();
  const count = jest.mocked(announce).mock.calls.length;
  const leave = setPageTitle('Sign In', false, 'entry');
  jest.runAllTimers();
  leave();
  setPageTitle('Sign In', false, 'form');
  jest.runAllTimers();
  expect(jest.mocked(announce).mock.calls.slice(count)).toEqual([['Sign In'], ['Sign In']]);
});
