export { SwatchListView, type SwatchListViewProps } from './SwatchListView';
export { swatchAddress, swatchColor, UNKNOWN_COLOR } from './swatch-address';
