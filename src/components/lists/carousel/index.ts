export {
  CarouselController as default,
  type CarouselImage,
  type CarouselProps,
  type CarouselRefs,
} from './CarouselController';
