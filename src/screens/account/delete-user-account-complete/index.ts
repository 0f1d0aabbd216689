export { DeleteUserAccountCompleteController as DeleteUserAccountCompleteScreen } from './DeleteUserAccountCompleteController';
