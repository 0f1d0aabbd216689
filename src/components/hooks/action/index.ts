export { useAction } from './use-action';
