export { useDepartments } from './use-departments';
