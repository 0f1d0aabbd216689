export { useAction } from './use-action';
export { useRecordAction } from './use-record-action';
