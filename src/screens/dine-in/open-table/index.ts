export { OpenTableContainer as OpenTableScreen } from './OpenTableContainer';
