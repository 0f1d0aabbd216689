import { fireEvent, screen } from '@testing-library/react-native';
import { renderScreen } from '@/navigation/render-screen';

test('the second tap on the picture that opened the viewer does not close it', async () => {
  const now = Date.now();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now);
  const { navigator } = await renderScreen('ImageViewerModal', { url: 'https://one.example/tee.jpg' });
  const tap = () => fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  clock.mockReturnValue(now + 750);
  tap();
  expect(navigator.back).not.toHaveBeenCalled();
  clock.mockReturnValue(now + 800);
  tap();
  expect(navigator.back).toHaveBeenCalledTimes(1);
});
