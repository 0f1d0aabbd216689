export { OrdersController as OrdersScreen } from './OrdersController';
