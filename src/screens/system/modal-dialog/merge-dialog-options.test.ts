import { mergeDialogOptions } from './merge-dialog-options';

const basePreset = { title: 'Ready', text: 'Text', buttons: [{ text: 'OK' }], dismissable: false };

it('prefers props over route parameters, and route parameters over the preset', () => {
  expect(mergeDialogOptions({}, { title: '', buttons: [] }, basePreset)).toMatchObject({
    title: 'Ready',
    text: 'Text',
    buttons: [],
  });
  expect(mergeDialogOptions({ title: '' }, { title: 'Given' }, basePreset).title).toBe('');
});

it.each([
  [
    'makes the dialog dismissable if the parameter is missing, even if the preset is not dismissable',
    {},
    basePreset,
    true,
  ],
  [
    'makes the dialog non-dismissable if both the parameter and the preset are false',
    { dismissable: false },
    basePreset,
    false,
  ],
  [
    'makes the dialog dismissable if the preset is true, even if the parameter is false',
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
