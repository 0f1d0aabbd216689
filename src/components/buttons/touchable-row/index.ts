export { TouchableRow, type TouchableRowProps } from './TouchableRow';
