export { DiscoverContainer as DiscoverScreen } from './DiscoverContainer';
