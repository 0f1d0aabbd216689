import { appState } from '.';

jest.unmock('.');

it('reports when the page is hidden and when it is visible again', () => {
  const visibilitySpy = jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('visible');
  const listener = jest.fn();
  const unsubscribe = appState.onChange(listener);
  const changeVisibility = (nextVisibility: DocumentVisibilityState) => {
    visibilitySpy.mockReturnValue(nextVisibility);
    document.dispatchEvent(new Event('visibilitychange'));
  };
  expect(listener).not.toHaveBeenCalled();
  changeVisibility('hidden');
  expect(appState.current()).toBe('background');
  changeVisibility('visible');
  unsubscribe();
  changeVisibility('hidden');
  expect(listener.mock.calls).toEqual([['background'], ['active']]);
});

it('reports when the window loses focus, but not when a frame inside the page takes the focus', () => {
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('visible');
  const focusSpy = jest.spyOn(document, 'hasFocus');
  const listener = jest.fn();
  const unsubscribe = appState.onChange(listener);
  const changeFocus = (event: 'blur' | 'focus', hasFocus: boolean) => {
    focusSpy.mockReturnValue(hasFocus);
    window.dispatchEvent(new Event(event));
  };
  changeFocus('focus', true);
  changeFocus('blur', true);
  changeFocus('focus', true);
  expect(listener).not.toHaveBeenCalled();
  changeFocus('blur', false);
  // A visible window stays "active" even without the focus, because its content has to keep updating.
  expect(appState.current()).toBe('active');
  changeFocus('focus', true);
  unsubscribe();
  changeFocus('blur', false);
  expect(listener.mock.calls).toEqual([['inactive'], ['active']]);
});
