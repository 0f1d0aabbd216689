export { type RowAction, SwipeableRow, type SwipeableRowProps } from './SwipeableRow';
