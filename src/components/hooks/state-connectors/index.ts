export {
  cartItemsCount,
  connectCartItemsCount,
  connectNotificationsCount,
  unreadCount,
} from './connect-counts';
export { type ConnectedFavouriteProps, connectFavourites } from './connect-favourites';
export { connectPoints } from './connect-points';
