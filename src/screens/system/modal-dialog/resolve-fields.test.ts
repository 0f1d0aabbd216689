/*
 * Covers how `resolveFields` chooses between props, route parameters and a preset, with separate
 * cases for the fields that don't follow the shared fallback.
 */
import { resolveFields } from './resolve-fields';

const basePreset = { title: 'Ready', text: 'Text', buttons: [{ text: 'OK' }], dismissable: false };

it('prefers props to route parameters, and route parameters to the preset', () => {
  // An empty string counts as missing in the parameters, but an empty array doesn't.
  expect(resolveFields({}, { title: '', buttons: [] }, basePreset)).toMatchObject({
    title: 'Ready',
    text: 'Text',
    buttons: [],
  });
  // Props follow a stricter rule: only undefined falls back.
  expect(resolveFields({ title: '' }, { title: 'Given' }, basePreset).title).toBe('');
});

it.each([
  ['is dismissable if the parameter is missing', {}, basePreset, true],
  [
    'is not dismissable if both the parameter and the preset are false',
    { dismissable: false },
    basePreset,
    false,
  ],
  [
    'is dismissable if the preset is true, even if the parameter is false',
    { dismissable: false },
    { dismissable: true },
    true,
  ],
])('%s', (_title, params, preset, expected) => {
  // The props are empty, so the parameter and the preset alone decide.
  expect(resolveFields({}, params, preset).dismissable).toBe(expected);
});

it('ignores `showCloseButton` of a preset', () => {
  // The preset isn't consulted for this field, so the result is the default, false.
  expect(resolveFields({}, {}, { showCloseButton: true }).showCloseButton).toBe(false);
  expect(resolveFields({}, { showCloseButton: true }, {}).showCloseButton).toBe(true);
});
