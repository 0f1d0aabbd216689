export { StarRatingView, type StarRatingViewProps } from './StarRatingView';
