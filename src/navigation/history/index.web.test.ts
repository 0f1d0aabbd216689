/*
 * Tests the browser version of `connectHistory` against the test environment's real
 * `window.history`. A small fake client holds the app's back stack as a list of URLs, and each
 * change to it is reported through `updateHistory`, as after a navigation in the app. In the other
 * direction, the tests move through the browser history and check what happens to the back stack.
 * History moves finish asynchronously, so a test has to wait before it compares the URL, the step
 * and the stack.
 */
import { onBackKey } from '@/platform/back';
import { connectHistory } from '.';
import type { HistoryConnection } from './types';

// The tests need the real module, because the history code calls its `pressBack` and one test
// registers a listener with `onBackKey`.
jest.unmock('@/platform/back');

/** The URLs of the app's back stack. */
let backStack: string[];
/**
 * While true, `getDepth` returns undefined, and `updateHistory` then leaves the browser history
 * alone.
 */
let isLoading: boolean;
let connection: HistoryConnection;

function setBackStack(next: string[]) {
  // The new stack must be in place before `updateHistory` runs, because that call reads it through
  // the client at once.
  backStack = next;
  connection.updateHistory();
}

const client = {
  // The depth counts the screens below the current one, so a stack with a single URL has the depth
  // 0. It equals the `step` of the matching history entry.
  getDepth: () => (isLoading ? undefined : backStack.length - 1),
  getUrls: () => backStack,
  open: jest.fn((link: string) => setBackStack([...backStack, link])),
  back: () => setBackStack(backStack.slice(0, -1)),
  restoreBackStack: jest.fn(),
};

/** Waits for the browser history, which changes asynchronously. One change may trigger another. */
async function waitForHistory() {
  for (let turn = 0; turn < 10; turn++) await new Promise((resolve) => setTimeout(resolve, 5));
}

async function traverseHistory(go: () => void) {
  go();
  await waitForHistory();
}

const getPath = () => window.location.pathname;
const getStep = () => window.history.state?.step;

beforeEach(() => {
  // A null state has neither a step nor a trail, so each test starts like a fresh page load,
  // whatever the previous test left behind.
  window.history.pushState(null, '', '/start');
  backStack = ['/home'];
  isLoading = true;
  // `connectHistory` opens the page's URL immediately. The default mock would then call
  // `updateHistory` on a connection that isn't assigned yet, so this one call does nothing.
  client.open.mockImplementationOnce(() => {});
  connection = connectHistory(client);
  isLoading = false;
  // Replaces `/start` with `/home` at step 0, now that the client reports a depth.
  connection.updateHistory();
});
afterEach(() => connection.disconnect());

it("opens the page's URL on launch, and keeps the URL while the app is loading", () => {
  expect(client.open).toHaveBeenLastCalledWith('/start');
  isLoading = true;
  setBackStack(['/loading']);
  expect(getPath()).toBe('/home');
});

it("goes back with the browser's back button, and reopens screens with the forward button", async () => {
  setBackStack(['/home', '/shop']);
  setBackStack(['/home', '/shop', '/shop/product/1']);
  await traverseHistory(() => window.history.back());
  expect(backStack).toEqual(['/home', '/shop']);
  setBackStack(['/home', '/shop', '/shop/product/2']);
  // The first of the two `back` calls leaves a stack deeper than the history, so `/shop` is pushed
  // again. The second call then makes the history go back once more. Waiting covers both moves.
  await traverseHistory(() => window.history.go(-2));
  expect([backStack, getPath(), getStep()]).toEqual([['/home'], '/home', 0]);
  setBackStack(['/home', '/shop']);
  await traverseHistory(() => window.history.back());
  await traverseHistory(() => window.history.forward());
  expect([backStack, getPath(), getStep()]).toEqual([['/home', '/shop'], '/shop', 1]);
});

it('stays on the page when the forward button leads to a closed modal without a URL', async () => {
  setBackStack(['/home', '/shop']);
  // The third screen stands for a modal that shares the URL of the screen below it.
  setBackStack(['/home', '/shop', '/shop']);
  await traverseHistory(() => window.history.back());
  // `open` was already called during the setup, which would hide what the forward button does.
  client.open.mockClear();
  await traverseHistory(() => window.history.forward());
  expect(client.open).not.toHaveBeenCalled();
  // The forward button led to step 2 while the depth is 1, so the history went back by one.
  expect([backStack, getPath(), getStep()]).toEqual([['/home', '/shop'], '/shop', 1]);
});

it('scrolls to the top when a new screen opens, even if the screen has no URL', () => {
  document.documentElement.scrollTop = 90;
  connection.updateHistory();
  expect(document.documentElement.scrollTop).toBe(90);
  // The URL stays the same, but the depth grows from 0 to 1, and a new entry alone is enough to
  // scroll.
  setBackStack(['/home', '/home']);
  expect(document.documentElement.scrollTop).toBe(0);
});

it("lets back key listeners handle the browser's back button first", async () => {
  setBackStack(['/home', '/cart']);
  const handleBackKey = jest.fn(() => true);
  const unsubscribe = onBackKey(handleBackKey);
  await traverseHistory(() => window.history.back());
  expect(handleBackKey).toHaveBeenCalledTimes(1);
  // The browser had already moved to step 0. As the listener handled the press, the stack kept its
  // two screens and the entry for `/cart` was pushed again.
  expect([backStack, getPath(), getStep()]).toEqual([['/home', '/cart'], '/cart', 1]);
  // The listener would otherwise handle the back button in the tests that follow.
  unsubscribe();
});

it('removes the history entries of closed screens', async () => {
  setBackStack(['/home', '/cart', '/checkout', '/paid']);
  // The history is at step 3 and the new depth is 0, so it goes back three entries before
  // `/thanks` replaces the first.
  setBackStack(['/thanks']);
  await waitForHistory();
  expect([getPath(), getStep()]).toEqual(['/thanks', 0]);
  // Only the last change counts if the back stack changes several times while the browser goes back.
  setBackStack(['/thanks', '/a', '/b', '/c']);
  setBackStack(['/thanks', '/a']);
  // Ignored at first, because the history is still on its way from step 3 to step 1. When it
  // arrives, the latest stack is read and `/d` is pushed as step 2.
  setBackStack(['/thanks', '/a', '/d']);
  await waitForHistory();
  expect([getPath(), getStep()]).toEqual(['/d', 2]);
  await traverseHistory(() => window.history.back());
  expect([backStack, getPath()]).toEqual([['/thanks', '/a'], '/a']);
});

it('restores the back stack after a reload', async () => {
  setBackStack(['/home', '/shop']);
  setBackStack(['/home', '/shop', '/shop/product/1']);
  setBackStack(['/home', '/shop', '/shop/product/1', '/cart']);
  await traverseHistory(() => window.history.back());
  connection.disconnect();
  isLoading = true;
  client.open.mockImplementationOnce(() => {});
  connection = connectHistory(client);
  // The trail holds the URLs below the current entry. The entry's own URL, `/shop/product/1`, is
  // passed to `open` instead.
  expect(client.restoreBackStack).toHaveBeenLastCalledWith(['/home', '/shop']);
});

it('reuses the current history entry when the browser has dropped the older entries', async () => {
  // Pretends that 60 entries precede this one while the depth is 0. The history then tries to go
  // back by 60.
  window.history.replaceState({ step: 60 }, '');
  const go = jest.spyOn(window.history, 'go').mockImplementation(() => {});
  // Fake timers must be active before `updateHistory` starts its timeout. With `go` mocked, no
  // `popstate` event arrives, so the timeout has to finish the move.
  jest.useFakeTimers();
  connection.updateHistory();
  jest.runAllTimers();
  jest.useRealTimers();
  go.mockRestore();
  expect([getPath(), getStep()]).toEqual(['/home', 0]);
});
