/*
 * Tests the discover screen with the test shop: the guide, sharing, swipes by button and by drag,
 * paging and the empty state. The tests act on the rendered screen and then read the result from
 * the store, the share fake or the recorded `fetch` calls.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { findButton, pressButton, setupTestShop } from '@/navigation/screen-testing';
import { shareFake } from '@/platform/share/fake';

const shop = setupTestShop();
const RECOMMENDATIONS_PATH = 'recommendations/color_options';

/**
 * Sets the guide flag before rendering, because the deck stays disabled while the guide is shown.
 */
async function renderDiscover(showGuide = false) {
  await shop.signIn();
  stateStore.dispatch({ type: 'SET_SHOW_DISCOVER_USER_GUIDE', payload: showGuide });
  return renderScreen('DiscoverHome');
}

const getStoredSwipes = () => stateStore.getState().favourite.favourites;

/**
 * Looks up the button before each press, because the deck renders again after every move.
 */
async function pressDeckButton(name: 'Like' | 'Dislike' | 'Undo', times = 1) {
  for (let count = 0; count < times; count++) {
    const button = await findButton(name);
    await act(async () => fireEvent.press(button));
  }
}

test('disables sharing until the customer dismisses the guide', async () => {
  const { getParams } = await renderDiscover(true);
  await findButton('Get Started');
  expect(getParams().onShare).toBeNull();
  await pressButton('Get Started');
  await findButton('Undo', true);
  await act(async () => getParams().onShare?.());
  expect(shareFake.sharedContents).toEqual([{ message: expect.stringMatching(/^SHIRT-01 Oxford shirt /) }]);
  expect(stateStore.getState().config.showDiscoverUserGuide).toBe(false);
});

test('saves quick successive swipes in order, even if the customer leaves the screen', async () => {
  await renderDiscover();
  // Delays only the first save, so the later swipes are made while it is still pending.
  await shop.setRules({ path: 'favourites', method: 'POST', delay: 300, times: 1 });
  await pressDeckButton('Like');
  await pressDeckButton('Undo');
  await pressDeckButton('Dislike');
  await pressDeckButton('Like');
  screen.unmount();
  await waitFor(() => expect(getStoredSwipes()).toHaveLength(2));
  // Like, undo and dislike concern the first card, and the last like concerns the second. The
  // dislike replaces the first like, which leaves two entries with the second card in front.
  expect(getStoredSwipes()).toMatchObject([{ liked: true }, { liked: false, isRemoved: true }]);
});

test('swipes a card only if it is dragged by more than half the screen width', async () => {
  await renderDiscover();
  await findButton('Like');
  const dragCard = (translationX: number) =>
    act(async () =>
      fireGestureHandler(getByGestureTestId('swipe-deck'), [
        { state: State.BEGAN },
        { state: State.ACTIVE, translationX },
        { state: State.END, translationX },
      ]),
    );
  await dragCard(-100);
  // Undo is still disabled, which shows that the short drag left the first card on top.
  await findButton('Undo', true);
  await dragCard(-600);
  await waitFor(() => expect(getStoredSwipes()).toMatchObject([{ liked: false }]));
});

test('loads the next page before the customer reaches the last card', async () => {
  // The spy has no replacement, so the requests still go through.
  const fetchSpy = jest.spyOn(globalThis, 'fetch');
  const countPageRequests = () =>
    fetchSpy.mock.calls.filter(([url]) => String(url).includes(RECOMMENDATIONS_PATH)).length;
  await renderDiscover();
  await findButton('Like');
  // Set the rule after the first page has arrived, so that it affects only the next one.
  await shop.setRules({ path: RECOMMENDATIONS_PATH, drop: true });
  // The first page has eight cards. These five swipes cover the indexes 0 to 4, and the sixth, at
  // index 5, is the first to request another page.
  await pressDeckButton('Dislike', 5);
  expect(countPageRequests()).toBe(1);
  await pressDeckButton('Dislike');
  await waitFor(() => expect(countPageRequests()).toBe(2));
  // Uses up the last two cards. The failed request becomes visible only now, because a remaining
  // card takes precedence.
  await pressDeckButton('Dislike', 2);
  await findButton('Try Again');
  await findButton('Undo', true);

  // Removes the rule, so that the retry can succeed.
  await shop.setRules();
  await pressButton('Try Again');
  await findButton('Like');
  await waitFor(() => expect(getStoredSwipes()).toHaveLength(8));
});

test('shows a message if there are no recommendations', async () => {
  // Sign in before mocking, because the mock answers only the next `fetch` call, which must be the
  // request for recommendations. This is why `renderDiscover` is not used here.
  await shop.signIn();
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementationOnce(async () => new Response('{"data":{"color_options":[]}}'));
  stateStore.dispatch({ type: 'SET_SHOW_DISCOVER_USER_GUIDE', payload: false });
  const { getParams } = await renderScreen('DiscoverHome');
  await screen.findByText(/That’s all for now/);
  expect(getParams().onShare).toBeNull();
});
