export { FormScrollView, type Reveal, RevealContext, useReveal } from './FormScrollView';
export { focusControl } from './focus-control';
