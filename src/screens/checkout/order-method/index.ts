export { OrderMethodContainer as OrderMethodScreen } from './OrderMethodContainer';
