import { onBackKey } from '@/platform/back';
import { connectHistory } from '.';
import type { HistoryConnection } from './types';

jest.unmock('@/platform/back');

/** A fake application that has only a back stack. */
let places: string[];
let isLoading: boolean;
let following: HistoryConnection;

function change(next: string[]) {
  places = next;
  following.update();
}

const application = {
  getDepth: () => (isLoading ? undefined : places.length - 1),
  getUrls: () => places,
  open: jest.fn((link: string) => change([...places, link])),
  back: () => change(places.slice(0, -1)),
  restoreBackStack: jest.fn(),
};

/** Browser history moves asynchronously, and one move may trigger another. */
async function travelled() {
  for (let turn = 0; turn < 10; turn++) await new Promise((resolve) => setTimeout(resolve, 5));
}

async function press(go: () => void) {
  go();
  await travelled();
}

const address = () => window.location.pathname;
const step = () => window.history.state?.step;

beforeEach(() => {
  window.history.pushState(null, '', '/start');
  places = ['/home'];
  isLoading = true;
  application.open.mockImplementationOnce(() => {});
  following = connectHistory(application);
  isLoading = false;
  following.update();
});
afterEach(() => following.disconnect());

it('hands over the address of the page and keeps it until the application is ready', () => {
  expect(application.open).toHaveBeenLastCalledWith('/start');
  isLoading = true;
  change(['/loading']);
  expect(address()).toBe('/home');
});

it('goes back with the application, and forward by its links', async () => {
  change(['/home', '/shop']);
  change(['/home', '/shop', '/shop/product/1']);
  await press(() => window.history.back());
  expect(places).toEqual(['/home', '/shop']);
  change(['/home', '/shop', '/shop/product/2']);
  await press(() => window.history.go(-2));
  expect([places, address(), step()]).toEqual([['/home'], '/home', 0]);
  change(['/home', '/shop']);
  await press(() => window.history.back());
  await press(() => window.history.forward());
  expect([places, address(), step()]).toEqual([['/home', '/shop'], '/shop', 1]);
});

it('leaves a page alone when a sheet without an address was closed over it', async () => {
  change(['/home', '/shop']);
  change(['/home', '/shop', '/shop']);
  await press(() => window.history.back());
  application.open.mockClear();
  await press(() => window.history.forward());
  expect(application.open).not.toHaveBeenCalled();
  expect([places, address(), step()]).toEqual([['/home', '/shop'], '/shop', 1]);
});

it('begins a new screen at its top, also one without an address', () => {
  document.documentElement.scrollTop = 90;
  following.update();
  expect(document.documentElement.scrollTop).toBe(90);
  change(['/home', '/home']);
  expect(document.documentElement.scrollTop).toBe(0);
});

it('asks those who take the back key for themselves first', async () => {
  change(['/home', '/cart']);
  const consumed = jest.fn(() => true);
  const end = onBackKey(consumed);
  await press(() => window.history.back());
  expect(consumed).toHaveBeenCalledTimes(1);
  expect([places, address(), step()]).toEqual([['/home', '/cart'], '/cart', 1]);
  end();
});

it('leaves no way back into what was closed', async () => {
  change(['/home', '/cart', '/checkout', '/paid']);
  change(['/thanks']);
  await travelled();
  expect([address(), step()]).toEqual(['/thanks', 0]);
  // Of several changes during a history move the last one wins.
  change(['/thanks', '/a', '/b', '/c']);
  change(['/thanks', '/a']);
  change(['/thanks', '/a', '/d']);
  await travelled();
  expect([address(), step()]).toEqual(['/d', 2]);
  await press(() => window.history.back());
  expect([places, address()]).toEqual([['/thanks', '/a'], '/a']);
});

it('hands over the way back of a page that is loaded again', async () => {
  change(['/home', '/shop']);
  change(['/home', '/shop', '/shop/product/1']);
  change(['/home', '/shop', '/shop/product/1', '/cart']);
  await press(() => window.history.back());
  following.disconnect();
  isLoading = true;
  application.open.mockImplementationOnce(() => {});
  following = connectHistory(application);
  expect(application.restoreBackStack).toHaveBeenLastCalledWith(['/home', '/shop']);
});

it('takes over the present entry when the browser has dropped the older ones', async () => {
  window.history.replaceState({ step: 60 }, '');
  const go = jest.spyOn(window.history, 'go').mockImplementation(() => {});
  jest.useFakeTimers();
  following.update();
  jest.runAllTimers();
  jest.useRealTimers();
  go.mockRestore();
  expect([address(), step()]).toEqual(['/home', 0]);
});
