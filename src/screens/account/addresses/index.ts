export { AddressesContainer as AddressesScreen } from './AddressesContainer';
