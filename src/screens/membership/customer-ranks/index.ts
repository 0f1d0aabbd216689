export { CustomerRanksContainer as CustomerRanksScreen } from './CustomerRanksContainer';
