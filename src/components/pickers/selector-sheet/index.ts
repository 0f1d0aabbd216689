export { SelectorRows } from './SelectorRows';
export { selectorSheetStyles } from './styles';
