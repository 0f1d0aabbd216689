export { AddressEditContainer as AddressEditScreen } from './AddressEditContainer';
