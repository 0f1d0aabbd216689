export { CustomerRankDetailContainer as CustomerRankDetailScreen } from './CustomerRankDetailContainer';
