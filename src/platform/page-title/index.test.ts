import { announce } from '../announce';
import { device } from '../device';
import { setPageTitle } from '.';

jest.unmock('.');
jest.mock('../announce', () => ({ announce: jest.fn() }));

it('says once which page has opened, when the transition has ended', () => {
  jest.useFakeTimers();
  const heard = () => {
    jest.runAllTimers();
    const texts = jest.mocked(announce).mock.calls.map(([text]) => text);
    jest.mocked(announce).mockClear();
    return texts;
  };

  // The system has said the application's name.
  let leave = setPageTitle('', false, 'home');
  expect(heard()).toEqual([]);

  leave();
  const leaveHeader = setPageTitle('Product Details', false, 'header');
  jest.advanceTimersByTime(500);
  expect(announce).not.toHaveBeenCalled();
  const leaveProduct = setPageTitle('Wool coat', true, 'product');
  expect(heard()).toEqual(['Wool coat']);

  // A dialog covers the page, and the product is renamed beneath it.
  leaveHeader();
  leaveProduct();
  expect(heard()).toEqual([]);
  leave = setPageTitle('Product Details', false, 'header');
  expect(heard()).toEqual([]);
  leave();
  leave = setPageTitle('Product', false, 'header');
  expect(heard()).toEqual([]);

  leave();
  leave = setPageTitle('', false, 'home');
  expect(heard()).toEqual([device.app.name]);

  // A page whose title has yet to load is named again.
  leave();
  leave = setPageTitle('', false, 'help');
  expect(heard()).toEqual([device.app.name]);
  leave();
  setPageTitle('Delivery', false, 'help');
  expect(heard()).toEqual(['Delivery']);
});
