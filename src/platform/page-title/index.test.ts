import { announce } from '../announce';
import { device } from '../device';
import { namePage } from '.';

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
  let leave = namePage('', false, 'home');
  expect(heard()).toEqual([]);

  leave();
  const leaveHeader = namePage('Product Details', false, 'header');
  jest.advanceTimersByTime(500);
  expect(announce).not.toHaveBeenCalled();
  const leaveProduct = namePage('Wool coat', true, 'product');
  expect(heard()).toEqual(['Wool coat']);

  // A dialog covers the page, and the product is renamed beneath it.
  leaveHeader();
  leaveProduct();
  expect(heard()).toEqual([]);
  leave = namePage('Product Details', false, 'header');
  expect(heard()).toEqual([]);
  leave();
  leave = namePage('Product', false, 'header');
  expect(heard()).toEqual([]);

  leave();
  leave = namePage('', false, 'home');
  expect(heard()).toEqual([device.app.name]);

  // A page whose title has yet to load is named again.
  leave();
  leave = namePage('', false, 'help');
  expect(heard()).toEqual([device.app.name]);
  leave();
  namePage('Delivery', false, 'help');
  expect(heard()).toEqual(['Delivery']);
});
