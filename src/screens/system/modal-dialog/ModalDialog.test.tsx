/*
 * Tests the dialog through its route: closing, callback order, double taps, replacement, presets
 * and the quantity input. Callbacks made with `createCallback` write their names to `calls`, so
 * one comparison checks both which ran and in what order. `back` is such a recorder too and does
 * not remove the dialog, so tests unmount it themselves where they need the clean-up to run.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Modal, TextInput } from 'react-native';
import type { ParamsOf } from '@/core/routes';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { device, deviceFake } from '@/platform/device/fake';

// Jest's fake timers also control `Date.now`, so advancing them moves the clock that the
// double-tap check reads.
jest.useFakeTimers();

type Params = ParamsOf<'ModalDialog'>;

/** The names of the callbacks that were called, in order. */
let calls: string[];
/**
 * `push` returns the new length; `void` discards it so that the callback returns nothing.
 */
const createCallback = (name: string) => () => void calls.push(name);
const navigate = jest.fn();

/**
 * `navigate` is a mock shared by the whole file, which is why `beforeEach` clears it.
 */
const renderDialog = (params: Params) =>
  renderScreen('ModalDialog', params, { back: createCallback('back'), navigate });
const getModalProps = () => screen.UNSAFE_getByType(Modal).props;
/**
 * Calls the modal's `onShow` handler directly, inside `act` because it may update state.
 */
const finishOpening = () => act(() => getModalProps().onShow());
const getButton = (name: string) => screen.getByRole('button', { name });
const getButtonLabels = () =>
  screen.getAllByRole('button').map((element) => element.props.accessibilityLabel);

beforeEach(() => {
  calls = [];
  navigate.mockClear();
  deviceFake.reset();
});

it("closes the dialog before it calls the button's `onPress`, and ignores further presses", async () => {
  await renderDialog({
    buttons: [{ text: 'Pay', onPress: createCallback('pay') }],
    onRequestClose: createCallback('closed'),
  });
  const payButton = getButton('Pay');
  // Keep the handler itself, so that it can be called again even after the first press has closed
  // the dialog.
  const press = payButton.props.onClick;
  // All three calls run in one `act`, before React renders again. Hiding the button would
  // therefore not stop the later ones; the controller's mutable state has to.
  act(() => {
    press();
    press();
    getModalProps().onRequestClose();
  });
  // Unmounting runs the clean-up that calls `onRequestClose` for unanswered dialogs. "closed" must
  // still be missing from the list, because pressing the button was an answer.
  screen.unmount();
  expect(calls).toEqual(['back', 'pay']);
});

it.each(['the back key', 'a press outside', 'the close button'])(
  'calls `onRequestClose` when closed with %s',
  async (way) => {
    await renderDialog({ title: 'Sorry', showCloseButton: true, onRequestClose: createCallback('closed') });
    if (way === 'the back key') act(() => getModalProps().onRequestClose());
    else if (way === 'the close button') fireEvent.press(getButton('Close'));
    else fireEvent.press(screen.UNSAFE_getByProps({ accessible: false }));
    // A second "closed" would appear here if closing did not also mark the dialog as answered.
    screen.unmount();
    expect(calls).toEqual(['back', 'closed']);
  },
);

it("applies a button's custom style", async () => {
  await renderDialog({ buttons: [{ text: 'Pay', style: { marginTop: 33 } }] });
  expect(getButton('Pay')).toHaveStyle({ marginTop: 33 });
});

it('ignores the second tap of a double tap if `ignoreCloseModal` keeps the dialog open', async () => {
  await renderDialog({
    buttons: [{ text: 'Check', onPress: createCallback('check'), ignoreCloseModal: true }],
  });
  fireEvent.press(getButton('Check'));
  // The fake clock has not moved since the first press, so this one counts as a double tap.
  fireEvent.press(getButton('Check'));
  expect(calls).toEqual(['check']);
  // Exactly 500 ms later the earlier press no longer counts as recent, so the next one goes
  // through.
  jest.advanceTimersByTime(500);
  fireEvent.press(getButton('Check'));
  expect(calls).toEqual(['check', 'check']);
});

it("calls the first dialog's `onRequestClose` when another dialog replaces it", async () => {
  const { reopen } = await renderDialog({
    key: 'declineOrderConfirmation',
    onRequestClose: createCallback('first closed'),
  });
  // The new parameters make the screen mount a new controller. The first one unmounts unanswered
  // and calls its `onRequestClose`; the second is still open, so its callback must not run.
  reopen({ title: 'Paid', onRequestClose: createCallback('second closed') });
  expect(calls).toEqual(['first closed']);
  expect(screen.getByRole('heading')).toHaveTextContent('Paid');
});

it('hides the dialog while another screen covers it', async () => {
  const onModalShow = jest.fn();
  const { blur, focus } = await renderDialog({ title: 'Sorry', onModalShow });
  blur();
  // Losing focus only hides the modal. The dialog stays mounted and can be shown again when focus
  // returns.
  expect(getModalProps().visible).toBe(false);
  focus();
  expect(getModalProps().visible).toBe(true);
  finishOpening();
  expect(onModalShow).toHaveBeenCalledTimes(2);
});

describe('dialog presets', () => {
  const onNavToOrder = () => {};
  // Each row lists a preset's parameters and the exact button labels expected, in display order.
  it.each<[string, Params, string[]]>([
    [
      'hides the order details button if `onNavToOrder` is missing',
      { key: 'assignOrderSuccess' },
      ['Explore Rewards', 'Cancel'],
    ],
    [
      'shows the order details button if `onNavToOrder` is set',
      { key: 'assignOrderSuccess', onNavToOrder },
      ['View Order Details', 'Explore Rewards'],
    ],
    [
      'hides the button for other order methods if only one order method is available',
      { key: 'couponAutoAssignItemProductNotFound' },
      ['Cancel'],
    ],
    ['hides the NFC settings button on iOS', { key: 'nfcNotEnabled' }, ['Cancel']],
  ])('%s', async (_title, params, expected) => {
    await renderDialog(params);
    expect(getButtonLabels()).toEqual(expected);
  });

  it('opens the NFC settings on Android', async () => {
    // Set this before rendering, as the iOS row above shows that the preset's buttons depend on
    // the platform.
    device.os = 'android';
    await renderDialog({ key: 'nfcNotEnabled', onContinue: createCallback('settings') });
    fireEvent.press(getButton('Enable NFC'));
    expect(calls).toEqual(['back', 'settings']);
  });

  it('asks guests to sign in before they scan an NFC tag', async () => {
    const params: Params = { key: 'selectScanMethod', scanNotRecognizedAction: 'assignOrder' };
    await renderDialog(params);
    fireEvent.press(getButton('Scan Tag'));
    // The dialog stays mounted after a press because `back` is only recorded. Remove it, or the
    // next render would add a second one.
    screen.unmount();

    // Continue as a signed-in customer: the same "Scan Tag" button must now lead to the scanner
    // instead of the login screen.
    stateStore.dispatch({ type: 'USER_PROFILE_CHANGED', user: { id: 1, isGuest: false } });
    for (const name of ['Scan Tag', 'Scan QR Code']) {
      await renderDialog(params);
      fireEvent.press(getButton(name));
      screen.unmount();
    }
    // The preset's own `key` is not passed on to the scan screens.
    const forwardedParams = { scanNotRecognizedAction: 'assignOrder' };
    expect(navigate.mock.calls).toEqual([
      ['LoginRegisterModal'],
      ['NfcScan', forwardedParams],
      ['CameraModal', forwardedParams],
    ]);
  });
});

describe('quantity dialog', () => {
  const onUpdate = jest.fn();
  const renderQuantityDialog = async (params: Params = {}) => {
    onUpdate.mockClear();
    // `params` is spread last so that a test can override a default, even with `undefined`, as the
    // test without a maximum does.
    await renderDialog({ key: 'quantityValueInput', value: '3', min: 1, max: 12, onUpdate, ...params });
    // Confirming before the modal has finished opening must not submit anything. Every quantity
    // test checks this on its way in.
    fireEvent.press(getButton('Confirm'));
    expect(onUpdate).not.toHaveBeenCalled();
    finishOpening();
    // Runs the timers that are due within a millisecond of opening before the test types into the
    // input.
    act(() => jest.advanceTimersByTime(1));
  };
  const submitQuantity = (text: string) => {
    fireEvent.changeText(screen.UNSAFE_getByType(TextInput), text);
    // Waits longer than the controller's 500 ms double-tap limit, so that repeated submissions in
    // one test count as separate presses.
    jest.advanceTimersByTime(1000);
    fireEvent.press(getButton('Confirm'));
  };

  // The initial value is the string "3" and the expected result the number 3, so an empty input
  // falls back to the initial quantity and converts it. The rows for 1 and 12 show that both
  // limits are included.
  it.each([
    ['submits the initial quantity if the input is empty', '', 3],
    ['accepts the minimum quantity', '1', 1],
    ['accepts the maximum quantity', '12', 12],
  ])('%s', async (_title, text, quantity) => {
    await renderQuantityDialog({ onRequestClose: createCallback('closed') });
    submitQuantity(text);
    screen.unmount();
    expect(onUpdate.mock.calls).toEqual([[quantity]]);
    // "closed" is absent even after unmounting: submitting a quantity counts as an answer.
    expect(calls).toEqual(['back']);
  });

  it('shows an error for an invalid quantity until the customer edits it', async () => {
    await renderQuantityDialog();
    // A fraction, a negative number and a word all get the integer message. "-2" is therefore
    // rejected for its format, not for being below the minimum of 1.
    for (const text of ['1.5', '-2', 'two']) {
      submitQuantity(text);
      expect(screen.getByRole('alert')).toHaveTextContent('Please enter an integer.');
    }
    // 13 is a valid integer but one above the maximum, so the message changes to the range.
    submitQuantity('13');
    expect(screen.getByRole('alert')).toHaveTextContent('The input number should be between 1 and 12.');
    // Editing alone removes the error; the new text has not been submitted, so `onUpdate` stays
    // uncalled.
    fireEvent.changeText(screen.UNSAFE_getByType(TextInput), '1');
    expect(screen.queryByRole('alert')).toBeNull();
    expect(onUpdate).not.toHaveBeenCalled();
  });

  it('mentions only the minimum in the error if there is no maximum', async () => {
    await renderQuantityDialog({ max: undefined });
    submitQuantity('0');
    expect(screen.getByRole('alert')).toHaveTextContent('Please enter 1 or more.');
  });
});
