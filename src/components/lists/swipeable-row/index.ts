export { SwipeableRow } from './SwipeableRow';
export type { RowAction, SwipeableRowProps } from './types';
