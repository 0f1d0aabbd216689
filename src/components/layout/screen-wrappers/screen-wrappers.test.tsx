import { act, render } from '@testing-library/react-native';
import { refreshOrderMethodAction } from '@/core/actions';
import { NavigatorContext, navigator } from '@/core/navigator';
import { stateStore } from '@/core/store';
import { pressBack } from '@/platform/back';
import { connectHandleBackButtonView, withNavigationControlByCommerceTypeChange } from '.';

/** Renders a screen, and returns functions that focus and blur it. */
function renderScreen(element: React.ReactElement) {
  const listeners: Record<'focus' | 'blur', () => void> = { focus: () => {}, blur: () => {} };
  const captureListener = (name: 'focus' | 'blur') => (listener: () => void) => {
    listeners[name] = listener;
    return () => {};
  };
  const popToTop = jest.fn();
  const fakeNavigator = {
    ...navigator,
    popToTop,
    onFocus: captureListener('focus'),
    onBlur: captureListener('blur'),
  };
  render(<NavigatorContext value={fakeNavigator}>{element}</NavigatorContext>);
  return { popToTop, focus: () => act(() => listeners.focus()), blur: () => act(() => listeners.blur()) };
}

const setCommerceType = (commerceType: string) =>
  stateStore.dispatch(refreshOrderMethodAction({ commerceType }));

it('returns to the first screen when the order method has changed since the screen was last focused', () => {
  const Screen = withNavigationControlByCommerceTypeChange(() => null);
  setCommerceType('delivery');
  const { popToTop, focus, blur } = renderScreen(<Screen />);
  focus();
  blur();
  focus();
  expect(popToTop).not.toHaveBeenCalled();
  blur();
  setCommerceType('dineIn');
  focus();
  expect(popToTop).toHaveBeenCalledTimes(1);
});

it('handles the back key only while the screen is focused', () => {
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
