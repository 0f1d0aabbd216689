export { ListToolbar, type ListToolbarProps, type SortOption } from './ListToolbar';
