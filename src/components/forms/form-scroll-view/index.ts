export { FormScrollView, type RevealField, RevealFieldContext, useRevealField } from './FormScrollView';
export { focusControl } from './focus-control';
