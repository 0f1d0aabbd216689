export { DineInCompleteController as DineInCompleteScreen } from './DineInCompleteController';
