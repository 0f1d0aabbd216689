export { FavouritesContainer as FavouritesScreen } from './FavouritesContainer';
