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

it('follows the focus between windows side by side, but not into a frame of the page', () => {
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('visible');
  const focus = jest.spyOn(document, 'hasFocus');
  const heard = jest.fn();
  const stop = appState.onChange(heard);
  const turn = (event: 'blur' | 'focus', hasFocus: boolean) => {
    focus.mockReturnValue(hasFocus);
    window.dispatchEvent(new Event(event));
  };
  turn('focus', true);
  turn('blur', true);
  turn('focus', true);
  expect(heard).not.toHaveBeenCalled();
  turn('blur', false);
  // What a visible window shows goes on.
  expect(appState.current()).toBe('active');
  turn('focus', true);
  stop();
  turn('blur', false);
  expect(heard.mock.calls).toEqual([['inactive'], ['active']]);
});
