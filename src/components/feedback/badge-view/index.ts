export { BadgeView, type BadgeViewProps } from './BadgeView';
