export { Skeleton, type SkeletonBar, type SkeletonProps } from './Skeleton';
