/*
 * Checks the time limit on closing the image viewer with a mocked clock: a press 750 ms after
 * opening is ignored, and one at exactly 800 ms closes it.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { renderScreen } from '@/navigation/render-screen';

test('ignores the second tap of the double tap that opened the viewer', async () => {
  const now = Date.now();
  // Mock the clock before rendering, because the controller stores the opening time on its first
  // render.
  const nowSpy = jest.spyOn(Date, 'now').mockReturnValue(now);
  const { navigator } = await renderScreen('ImageViewerModal', { url: 'https://one.example/tee.jpg' });
  const tap = () => fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  nowSpy.mockReturnValue(now + 750);
  tap();
  expect(navigator.back).not.toHaveBeenCalled();
  nowSpy.mockReturnValue(now + 800);
  tap();
  expect(navigator.back).toHaveBeenCalledTimes(1);
});
