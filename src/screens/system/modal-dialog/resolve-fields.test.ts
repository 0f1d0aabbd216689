import { resolveFields } from './resolve-fields';

const readyMade = { title: 'Ready', text: 'Text', buttons: [{ text: 'OK' }], dismissable: false };

it('takes what the caller gives, else what the ready-made dialog has', () => {
  expect(resolveFields({}, { title: '', buttons: [] }, readyMade)).toMatchObject({
    title: 'Ready',
    text: 'Text',
    buttons: [],
  });
  expect(resolveFields({ title: '' }, { title: 'Given' }, readyMade).title).toBe('');
});

it.each([
  ['left out', {}, readyMade, true],
  ['false, as the ready-made dialog has it', { dismissable: false }, readyMade, false],
  ['false, though the ready-made dialog has true', { dismissable: false }, { dismissable: true }, true],
])('can be dismissed: %s', (_, params, other, expected) => {
  expect(resolveFields({}, params, other).dismissable).toBe(expected);
});

it('shows a cross only for the caller', () => {
  expect(resolveFields({}, {}, { showCloseButton: true }).showCloseButton).toBe(false);
  expect(resolveFields({}, { showCloseButton: true }, {}).showCloseButton).toBe(true);
});
