export { DineInCartContainer as DineInCartScreen } from './DineInCartContainer';
