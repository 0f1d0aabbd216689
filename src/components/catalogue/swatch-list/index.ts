export { SwatchListView, type SwatchListViewProps } from './SwatchListView';
export { FALLBACK_SWATCH_COLOR, getSwatchColor, getSwatchUrl } from './swatch-url';
