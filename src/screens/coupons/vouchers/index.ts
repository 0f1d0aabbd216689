export { VouchersContainer as VouchersScreen } from './VouchersContainer';
