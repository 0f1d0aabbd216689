import { announce } from '../announce';
import { device } from '../device';
import { setPageTitle } from '.';

jest.unmock('.');
jest.mock('../announce', () => ({ announce: jest.fn() }));

it('announces each page only once, after the transition has ended', () => {
  jest.useFakeTimers();
  const flushAnnouncements = () => {
    jest.runAllTimers();
    const texts = jest.mocked(announce).mock.calls.map(([text]) => text);
    jest.mocked(announce).mockClear();
    return texts;
  };

  // Nothing is announced on launch, because the system announces the app's name itself.
  let removeTitle = setPageTitle('', false, 'home');
  expect(flushAnnouncements()).toEqual([]);

  removeTitle();
  const removeHeaderTitle = setPageTitle('Product Details', false, 'header');
  jest.advanceTimersByTime(500);
  expect(announce).not.toHaveBeenCalled();
  const removeProductTitle = setPageTitle('Wool coat', true, 'product');
  expect(flushAnnouncements()).toEqual(['Wool coat']);

  // Closing a dialog or changing the title does not open a new page, so nothing is announced.
  removeHeaderTitle();
  removeProductTitle();
  expect(flushAnnouncements()).toEqual([]);
  removeTitle = setPageTitle('Product Details', false, 'header');
  expect(flushAnnouncements()).toEqual([]);
  removeTitle();
  removeTitle = setPageTitle('Product', false, 'header');
  expect(flushAnnouncements()).toEqual([]);

  removeTitle();
  removeTitle = setPageTitle('', false, 'home');
  expect(flushAnnouncements()).toEqual([device.app.name]);

  // If a page's title loads late, the page is announced again with that title.
  removeTitle();
  removeTitle = setPageTitle('', false, 'help');
  expect(flushAnnouncements()).toEqual([device.app.name]);
  removeTitle();
  setPageTitle('Delivery', false, 'help');
  expect(flushAnnouncements()).toEqual(['Delivery']);
});
