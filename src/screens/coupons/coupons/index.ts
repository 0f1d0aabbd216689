export { CouponsContainer as CouponsScreen } from './CouponsContainer';
