import { act, render } from '@testing-library/react-native';
import { refreshOrderMethodAction } from '@/core/actions';
import { NavigatorContext, navigator } from '@/core/navigator';
import { stateStore } from '@/core/store';
import { pressBack } from '@/platform/back';
import { connectHandleBackButtonView, withNavigationControlByCommerceTypeChange } from '.';

/** Renders a screen whose focus the test controls. */
function renderScreen(element: React.ReactElement) {
  const listeners: Record<'focus' | 'blur', () => void> = { focus: () => {}, blur: () => {} };
  const listen = (name: 'focus' | 'blur') => (listener: () => void) => {
    listeners[name] = listener;
    return () => {};
  };
  const popToTop = jest.fn();
  const fake = { ...navigator, popToTop, onFocus: listen('focus'), onBlur: listen('blur') };
  render(<NavigatorContext value={fake}>{element}</NavigatorContext>);
  return { popToTop, focus: () => act(() => listeners.focus()), blur: () => act(() => listeners.blur()) };
}

const order = (commerceType: string) => stateStore.dispatch(refreshOrderMethodAction({ commerceType }));

it('leaves a page of the shop when the customer comes back with another kind of order', () => {
  const Guarded = withNavigationControlByCommerceTypeChange(() => null);
  order('delivery');
  const { popToTop, focus, blur } = renderScreen(<Guarded />);
  focus();
  blur();
  focus();
  expect(popToTop).not.toHaveBeenCalled();
  blur();
  order('dineIn');
  focus();
  expect(popToTop).toHaveBeenCalledTimes(1);
});

it('hands the back key to the screen while it is in front', () => {
  const goBack = jest.fn();
  const Screen = connectHandleBackButtonView((_: { handleBackButtonOnPress?: () => void }) => null);
  const { focus, blur } = renderScreen(<Screen handleBackButtonOnPress={goBack} />);
  expect(pressBack()).toBe(false);
  focus();
  expect(pressBack()).toBe(true);
  blur();
  expect(pressBack()).toBe(false);
  expect(goBack).toHaveBeenCalledTimes(1);
  renderScreen(<Screen />).focus();
  expect(pressBack()).toBe(false);
});
