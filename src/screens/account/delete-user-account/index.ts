export { DeleteUserAccountContainer as DeleteUserAccountScreen } from './DeleteUserAccountContainer';
