export { SwatchListView, type SwatchListViewProps } from './SwatchListView';
export { swatchColor, swatchUrl, UNKNOWN_COLOR } from './swatch-url';
