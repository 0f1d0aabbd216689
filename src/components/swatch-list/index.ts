export { SwatchListView, type SwatchListViewProps } from './SwatchListView';
export { swatchAddress, UNKNOWN_COLOR } from './swatch-address';
