export { OrderDetailContainer as OrderDetailScreen } from './OrderDetailContainer';
