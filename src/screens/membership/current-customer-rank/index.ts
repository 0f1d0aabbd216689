export { CurrentCustomerRankContainer as CurrentCustomerRankScreen } from './CurrentCustomerRankContainer';
