export { FormScrollView, useReveal } from './FormScrollView';
export { focusControl } from './focus-control';
