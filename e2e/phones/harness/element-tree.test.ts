/*
 * Renders small trees of elements that each contain one mistake, and compares the messages of
 * `findNativeErrors` with the expected ones. Cases that name an operating system expect their
 * error there and no errors elsewhere; the others apply to whichever platform the tests run on. A
 * final test covers a screen that no longer has any content.
 */
import { render } from '@testing-library/react-native';
import { createElement, type ReactElement } from 'react';
import { ActivityIndicator, Platform, Text, TextInput, View } from 'react-native';
import { findNativeErrors } from './element-tree';

/**
 * The button has no label of its own. It gets the name "Buy" in the messages from this text.
 */
const label = createElement(Text, null, 'Buy');
const button = createElement(View, { role: 'button', accessible: true }, label);
const modal = createElement('Modal', { visible: true });

test.each<[title: string, element: ReactElement, error: string, os?: string]>([
  ['text outside a Text', createElement(View, null, 'Buy'), 'The text "Buy" is outside a Text component.'],
  [
    'a browser-only style',
    createElement(View, { style: [null, { position: 'fixed' } as object] }),
    'The style "position: fixed" works only in browsers.',
  ],
  [
    'an aria-label that the component ignores',
    createElement(ActivityIndicator, { 'aria-label': 'Loading' }),
    'Screen readers ignore the aria-label "Loading" of a ActivityIndicator.',
  ],
  [
    'a control without a name',
    createElement(View, { role: 'button', accessible: true }),
    'The button "" has no name.',
  ],
  [
    'a control that is not accessible',
    createElement(View, { role: 'button' }, label),
    'The button "Buy" is not accessible.',
  ],
  [
    'a control inside an accessible view',
    createElement(View, { accessible: true }, button),
    'The button "Buy" can\'t be reached by screen readers inside "Buy".',
  ],
  [
    'a field that cuts off large text',
    createElement(TextInput, { placeholder: 'Name', style: { height: 40 } }),
    'The field "Name" cuts off large text.',
  ],
  [
    'two modals that are open at once',
    createElement(View, null, modal, modal),
    '2 top-level modals are visible at once.',
  ],
  [
    'a hidden control that VoiceOver reaches',
    createElement(View, { role: 'button', accessible: true, 'aria-hidden': true }, label),
    'The button "Buy" is hidden, but VoiceOver stops there.',
    'ios',
  ],
  [
    'a number pad with an unlabelled key',
    createElement(TextInput, { 'aria-label': 'PIN', keyboardType: 'number-pad' }),
    'The number pad of "PIN" has an unlabelled key. Use getNumberPadKeyProps().',
    'ios',
  ],
  [
    'an empty field with a hidden cursor',
    createElement(TextInput, { 'aria-label': 'Code', caretHidden: true }),
    'Android offers no "Paste" in an empty field with a hidden cursor.',
    'android',
  ],
  [
    'a clickable view without a name',
    createElement(View, { focusable: true }),
    'TalkBack stops at a clickable View without a name.',
    'android',
  ],
])('reports %s', (_title, element, error, os: string = Platform.OS) => {
  // The whole list is compared, so an additional error fails the test as well. For example, the
  // case with the hidden cursor expects one message on Android and an empty list on iOS.
  expect(findNativeErrors(render(element))).toEqual(os === Platform.OS ? [error] : []);
});

test('throws an error if the app has crashed', () => {
  const screen = render(button);
  // React unmounts the app after a crash.
  screen.unmount();
  // An empty list would look like a screen without errors, so a crashed app has to cause an
  // exception instead.
  expect(() => findNativeErrors(screen)).toThrow('unmounted');
});
