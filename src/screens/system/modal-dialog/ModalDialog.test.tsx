import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Modal, TextInput } from 'react-native';
import { type Navigator, NavigatorContext, navigator, RouteContext } from '@/core/navigator';
import type { ParamsOf } from '@/core/routes';
import { stateStore } from '@/core/store';
import { device, deviceFake } from '@/platform/device/fake';
import { ModalDialogScreen } from '.';

jest.useFakeTimers();

type Params = ParamsOf<'ModalDialog'>;

/** What has happened, in order. */
let log: string[];
const note = (name: string) => () => void log.push(name);
let focus: () => void;
let blur: () => void;

const own: Navigator = {
  ...navigator,
  isFocused: () => true,
  back: note('back'),
  navigate: (name) => log.push(`open ${name}`) > 0,
  onFocus(listener) {
    focus = listener;
    return () => {};
  },
  onBlur(listener) {
    blur = listener;
    return () => {};
  },
};

const dialog = (params: Params) => (
  <NavigatorContext value={own}>
    <RouteContext value={{ name: 'ModalDialog', params }}>
      <ModalDialogScreen />
    </RouteContext>
  </NavigatorContext>
);
const layer = () => screen.UNSAFE_getByType(Modal).props;
const show = () => act(() => layer().onShow());
const button = (name: string) => screen.getByRole('button', { name });
const buttons = () => screen.getAllByRole('button').map((one) => one.props.accessibilityLabel);

beforeEach(() => {
  log = [];
  deviceFake.reset();
});

it('leaves its route before the button that was pressed acts, and acts once', () => {
  render(dialog({ buttons: [{ text: 'Pay', onPress: note('pay') }], onRequestClose: note('closed') }));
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

it.each(['back key', 'press beside it', 'cross'])('says that it was closed by the %s', (way) => {
  render(dialog({ title: 'Sorry', showCloseButton: true, onRequestClose: note('closed') }));
  if (way === 'back key') act(() => layer().onRequestClose());
  else if (way === 'cross') fireEvent.press(button('Close'));
  else fireEvent.press(screen.UNSAFE_getByProps({ accessible: false }));
  screen.unmount();
  expect(log).toEqual(['back', 'closed']);
});

it('stays open for a button that closes it itself, and takes a double tap for one', () => {
  render(dialog({ buttons: [{ text: 'Check', onPress: note('check'), ignoreCloseModal: true }] }));
  fireEvent.press(button('Check'));
  fireEvent.press(button('Check'));
  expect(log).toEqual(['check']);
  jest.advanceTimersByTime(500);
  fireEvent.press(button('Check'));
  expect(log).toEqual(['check', 'check']);
});

it('tells whoever waits for an answer when something else has taken its place', () => {
  render(dialog({ key: 'declineOrderConfirmation', onRequestClose: note('first closed') }));
  screen.rerender(dialog({ title: 'Paid', onRequestClose: note('second closed') }));
  expect(log).toEqual(['first closed']);
  expect(screen.getByRole('heading')).toHaveTextContent('Paid');
});

it('hides while another screen lies over it, and tries again until a phone has shown it', () => {
  const onModalShow = jest.fn();
  render(dialog({ title: 'Sorry', onModalShow }));
  const first = screen.UNSAFE_getByType(Modal);
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.UNSAFE_getByType(Modal)).not.toBe(first);
  show();
  const shown = screen.UNSAFE_getByType(Modal);
  act(() => jest.advanceTimersByTime(5000));
  expect(screen.UNSAFE_getByType(Modal)).toBe(shown);

  act(() => blur());
  expect(layer().visible).toBe(false);
  act(() => focus());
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
  ])('%s offers what is possible', (_, params, expected) => {
    render(dialog(params));
    expect(buttons()).toEqual(expected);
  });

  it('about NFC leads to the settings of other phones', () => {
    device.os = 'android';
    render(dialog({ key: 'nfcNotEnabled', onContinue: note('settings') }));
    fireEvent.press(button('Enable NFC'));
    expect(log).toEqual(['back', 'settings']);
  });

  it('of ways to scan asks guests to sign in before they read a tag', () => {
    const navigate = jest.spyOn(own, 'navigate');
    const params: Params = { key: 'selectScanMethod', scanNotRecognizedAction: 'assignOrder' };
    render(dialog(params));
    fireEvent.press(button('Scan Tag'));
    screen.unmount();

    stateStore.dispatch({ type: 'USER_PROFILE_CHANGED', user: { id: 1, isGuest: false } });
    for (const name of ['Scan Tag', 'Scan QR Code']) {
      render(dialog(params));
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
  const ask = (params: Params = {}) => {
    onUpdate.mockClear();
    render(dialog({ key: 'quantityValueInput', value: '3', min: 1, max: 12, onUpdate, ...params }));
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
  ])('takes "%s"', (text, quantity) => {
    ask({ onRequestClose: note('closed') });
    enter(text);
    screen.unmount();
    expect(onUpdate.mock.calls).toEqual([[quantity]]);
    expect(log).toEqual(['back']);
  });

  it('says what is wrong until something else is typed', () => {
    ask();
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

  it('names no upper bound where there is none', () => {
    ask({ max: undefined });
    enter('0');
    expect(screen.getByRole('alert')).toHaveTextContent('Please enter 1 or more.');
  });
});
