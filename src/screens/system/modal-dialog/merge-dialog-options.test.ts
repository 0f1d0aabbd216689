/*
 * Checks which of the props, route parameters and preset wins in `mergeDialogOptions`, including
 * the two options with rules of their own.
 */
import { mergeDialogOptions } from './merge-dialog-options';

/**
 * `dismissable` is false here, so a true result can't come from this preset.
 */
const basePreset = { title: 'Ready', text: 'Text', buttons: [{ text: 'OK' }], dismissable: false };

it('prefers props over route parameters, and route parameters over the preset', () => {
  // The empty title is falsy and falls through to 'Ready'. The empty array is truthy, so it
  // replaces the preset's buttons.
  expect(mergeDialogOptions({}, { title: '', buttons: [] }, basePreset)).toMatchObject({
    title: 'Ready',
    text: 'Text',
    buttons: [],
  });
  // A prop is skipped only if it is undefined, so even an empty title wins over 'Given'.
  expect(mergeDialogOptions({ title: '' }, { title: 'Given' }, basePreset).title).toBe('');
});

it.each([
  [
    "makes the dialog dismissable if the route parameter is missing, even if the preset's option is false",
    {},
    basePreset,
    true,
  ],
  [
    "makes the dialog non-dismissable if both the route parameter and the preset's option are false",
    { dismissable: false },
    basePreset,
    false,
  ],
  [
    "makes the dialog dismissable if the preset's option is true, even if the route parameter is false",
    { dismissable: false },
    { dismissable: true },
    true,
  ],
])('%s', (_title, params, preset, expected) => {
  expect(mergeDialogOptions({}, params, preset).dismissable).toBe(expected);
});

it("ignores a preset's `showCloseButton`", () => {
  expect(mergeDialogOptions({}, {}, { showCloseButton: true }).showCloseButton).toBe(false);
  expect(mergeDialogOptions({}, { showCloseButton: true }, {}).showCloseButton).toBe(true);
});
