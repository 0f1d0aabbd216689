import { act, fireEvent, screen } from '@testing-library/react-native';
import { Modal, TextInput } from 'react-native';
import type { ParamsOf } from '@/core/routes';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { device, deviceFake } from '@/platform/device/fake';

jest.useFakeTimers();

type Params = ParamsOf<'ModalDialog'>;

/** What has happened, in order. */
let log: string[];
const note = (name: string) => () => void log.push(name);
const navigate = jest.fn();

const open = (params: Params) => renderScreen('ModalDialog', params, { back: note('back'), navigate });
const layer = () => screen.UNSAFE_getByType(Modal).props;
const show = () => act(() => layer().onShow());
const button = (name: string) => screen.getByRole('button', { name });
const buttons = () => screen.getAllByRole('button').map((one) => one.props.accessibilityLabel);

beforeEach(() => {
  log = [];
  navigate.mockClear();
  deviceFake.reset();
});

it('leaves its route before the button that was pressed acts, and acts once', async () => {
  await open({ buttons: [{ text: 'Pay', onPress: note('pay') }], onRequestClose: note('closed') });
  const pay = button('Pay');
  const press = pay.props.onClick;
  act(() => {
    press();
    press();
    layer().onRequestClose();
  });
  screen.unmount();
  expect(log).toEqual(['back', 'pay']);
});

it.each(['back key', 'press beside it', 'cross'])('says that it was closed by the %s', async (way) => {
  await open({ title: 'Sorry', showCloseButton: true, onRequestClose: note('closed') });
  if (way === 'back key') act(() => layer().onRequestClose());
  else if (way === 'cross') fireEvent.press(button('Close'));
  else fireEvent.press(screen.UNSAFE_getByProps({ accessible: false }));
  screen.unmount();
  expect(log).toEqual(['back', 'closed']);
});

it('keeps the style of a button', async () => {
  await open({ buttons: [{ text: 'Pay', style: { marginTop: 33 } }] });
  expect(button('Pay')).toHaveStyle({ marginTop: 33 });
});

it('stays open for a button that closes it itself, and takes a double tap for one', async () => {
  await open({ buttons: [{ text: 'Check', onPress: note('check'), ignoreCloseModal: true }] });
  fireEvent.press(button('Check'));
  fireEvent.press(button('Check'));
  expect(log).toEqual(['check']);
  jest.advanceTimersByTime(500);
  fireEvent.press(button('Check'));
  expect(log).toEqual(['check', 'check']);
});

it('tells whoever waits for an answer when something else has taken its place', async () => {
  const { reopen } = await open({ key: 'declineOrderConfirmation', onRequestClose: note('first closed') });
  reopen({ title: 'Paid', onRequestClose: note('second closed') });
  expect(log).toEqual(['first closed']);
  expect(screen.getByRole('heading')).toHaveTextContent('Paid');
});

it('hides while another screen lies over it, and reports each time it is shown', async () => {
  const onModalShow = jest.fn();
  const { blur, focus } = await open({ title: 'Sorry', onModalShow });
  blur();
  expect(layer().visible).toBe(false);
  focus();
  expect(layer().visible).toBe(true);
  show();
  expect(onModalShow).toHaveBeenCalledTimes(2);
});

describe('the ready-made dialog', () => {
  const onNavToOrder = () => {};
  it.each<[string, Params, string[]]>([
    ['of a claim', { key: 'assignOrderSuccess' }, ['Explore Rewards', 'Cancel']],
    [
      'of a known order',
      { key: 'assignOrderSuccess', onNavToOrder },
      ['View Order Details', 'Explore Rewards'],
    ],
    ['without other ways to order', { key: 'couponAutoAssignItemProductNotFound' }, ['Cancel']],
    ['about NFC on an iPhone', { key: 'nfcNotEnabled' }, ['Cancel']],
  ])('%s offers what is possible', async (_, params, expected) => {
    await open(params);
    expect(buttons()).toEqual(expected);
  });

  it('about NFC leads to the settings of other phones', async () => {
    device.os = 'android';
    await open({ key: 'nfcNotEnabled', onContinue: note('settings') });
    fireEvent.press(button('Enable NFC'));
    expect(log).toEqual(['back', 'settings']);
  });

  it('of ways to scan asks guests to sign in before they read a tag', async () => {
    const params: Params = { key: 'selectScanMethod', scanNotRecognizedAction: 'assignOrder' };
    await open(params);
    fireEvent.press(button('Scan Tag'));
    screen.unmount();

    stateStore.dispatch({ type: 'USER_PROFILE_CHANGED', user: { id: 1, isGuest: false } });
    for (const name of ['Scan Tag', 'Scan QR Code']) {
      await open(params);
      fireEvent.press(button(name));
      screen.unmount();
    }
    const forwarded = { scanNotRecognizedAction: 'assignOrder' };
    expect(navigate.mock.calls).toEqual([
      ['LoginRegisterModal'],
      ['NfcScan', forwarded],
      ['CameraModal', forwarded],
    ]);
  });
});

describe('the question for a quantity', () => {
  const onUpdate = jest.fn();
  const ask = async (params: Params = {}) => {
    onUpdate.mockClear();
    await open({ key: 'quantityValueInput', value: '3', min: 1, max: 12, onUpdate, ...params });
    fireEvent.press(button('Confirm'));
    expect(onUpdate).not.toHaveBeenCalled();
    show();
    act(() => jest.advanceTimersByTime(1));
  };
  const enter = (text: string) => {
    fireEvent.changeText(screen.UNSAFE_getByType(TextInput), text);
    jest.advanceTimersByTime(1000);
    fireEvent.press(button('Confirm'));
  };

  it.each([
    ['', 3],
    ['1', 1],
    ['12', 12],
  ])('takes "%s"', async (text, quantity) => {
    await ask({ onRequestClose: note('closed') });
    enter(text);
    screen.unmount();
    expect(onUpdate.mock.calls).toEqual([[quantity]]);
    expect(log).toEqual(['back']);
  });

  it('says what is wrong until something else is typed', async () => {
    await ask();
    for (const text of ['1.5', '-2', 'two']) {
      enter(text);
      expect(screen.getByRole('alert')).toHaveTextContent('Please enter an integer.');
    }
    enter('13');
    expect(screen.getByRole('alert')).toHaveTextContent('The input number should be between 1 and 12.');
    fireEvent.changeText(screen.UNSAFE_getByType(TextInput), '1');
    expect(screen.queryByRole('alert')).toBeNull();
    expect(onUpdate).not.toHaveBeenCalled();
  });

  it('names no upper bound where there is none', async () => {
    await ask({ max: undefined });
    enter('0');
    expect(screen.getByRole('alert')).toHaveTextContent('Please enter 1 or more.');
  });
});
