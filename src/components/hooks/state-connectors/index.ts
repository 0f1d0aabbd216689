export {
  connectCartItemsCount,
  connectNotificationsCount,
  selectCartItemsCount,
  selectUnreadCount,
} from './connect-counts';
export { type ConnectedFavouriteProps, connectFavourites } from './connect-favourites';
export { connectPoints } from './connect-points';
