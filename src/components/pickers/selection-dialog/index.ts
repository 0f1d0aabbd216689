export { SelectionDialogHost } from './SelectionDialogHost';
export { SelectionDialog, type SelectionResult } from './selection-dialog';
