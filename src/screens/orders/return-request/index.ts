export { ReturnRequestContainer as ReturnRequestScreen } from './ReturnRequestContainer';
