export { CouponTokenTransferTransactionsContainer as CouponTokenTransferTransactionsScreen } from './CouponTokenTransferTransactionsContainer';
