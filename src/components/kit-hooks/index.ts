export { usePrevious } from './use-previous';
