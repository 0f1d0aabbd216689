import { appState } from '.';

jest.unmock('.');

it('follows the visibility of the page', () => {
  const visibility = jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('visible');
  const heard = jest.fn();
  const stop = appState.onChange(heard);
  const turn = (next: DocumentVisibilityState) => {
    visibility.mockReturnValue(next);
    document.dispatchEvent(new Event('visibilitychange'));
  };
  expect(heard).not.toHaveBeenCalled();
  turn('hidden');
  expect(appState.current()).toBe('background');
  turn('visible');
  stop();
  turn('hidden');
  expect(heard.mock.calls).toEqual([['background'], ['active']]);
});
