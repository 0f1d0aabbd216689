export { FilterButton, ReadMoreButton, SortByButton } from './ListButtons';
