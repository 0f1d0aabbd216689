export { AssignOrderContainer as AssignOrderScreen } from './AssignOrderContainer';
