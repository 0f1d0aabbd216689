export { ReturnDetailContainer as ReturnDetailScreen } from './ReturnDetailContainer';
