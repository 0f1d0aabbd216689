import { color, createStyleFactory } from '@/theme';

// The shadow keeps a dot visible on an image of the same colour.
const createDotStyle = (size: number) => ({
  width: size,
  height: size,
  borderRadius: size / 2,
  boxShadow: '0 0 2px rgba(0,0,0,0.5)',
});

export default createStyleFactory(({ width = 0 }: { width?: number } = {}) => ({
  container: { flexGrow: 1, backgroundColor: 'transparent' },
  page: { flexGrow: 1, justifyContent: 'center', backgroundColor: 'transparent' },
  dots: {
    position: 'absolute',
    zIndex: 1,
    // Places the dots at 90 % of the carousel's height, but at least 20 points above its bottom edge.
    bottom: 0,
    height: '10%',
    minHeight: 20,
    left: width / 2 - 80,
    width: 160,
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  // Centres the first dot in the container.
  row: { position: 'absolute', top: 0, left: 69, flexDirection: 'row', alignItems: 'center' },
  dotBox: { width: 22, height: 20, alignItems: 'center', justifyContent: 'center' },
  activeDot: { ...createDotStyle(8), backgroundColor: color('carousel.dotActive') },
  inactiveDot: { ...createDotStyle(8), backgroundColor: color('carousel.dot') },
  largeDot: { ...createDotStyle(6), backgroundColor: color('carousel.dot') },
  smallDot: { ...createDotStyle(4), backgroundColor: color('carousel.dot') },
  invisibleDot: { opacity: 0 },
}));
