import { act } from '@testing-library/react-native';
import { renderInRoute } from '@/navigation/render-screen';
import { appStateFake } from '@/platform/app-state/fake';
import { useOnReturn } from './use-foreground';

const refresh = jest.fn();
function Screen() {
  useOnReturn(refresh);
  return null;
}

test('refreshes a covered screen only once the customer returns to it', () => {
  const returnToApp = () =>
    act(() => {
      appStateFake.set('background');
      appStateFake.set('active');
    });
  const { blur, focus } = renderInRoute(<Screen />);
  returnToApp();
  expect(refresh).toHaveBeenCalledTimes(1);

  blur();
  returnToApp();
  returnToApp();
  expect(refresh).toHaveBeenCalledTimes(1);
  focus();
  expect(refresh).toHaveBeenCalledTimes(2);
  blur();
  focus();
  expect(refresh).toHaveBeenCalledTimes(2);
});
