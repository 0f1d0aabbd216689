import { color, createStyleFactory } from '@/theme';

// The shadow keeps the dots visible on a picture of their own colour.
const circle = (size: number) => ({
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
    // The dots start at 90 % of the height, or higher where a low picture would not hold them.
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
  // Puts the first dot in the middle of the window.
  row: { position: 'absolute', top: 0, left: 69, flexDirection: 'row', alignItems: 'center' },
  dotBox: { width: 22, height: 20, alignItems: 'center', justifyContent: 'center' },
  active: { ...circle(8), backgroundColor: color('carousel.dotActive') },
  inactive: { ...circle(8), backgroundColor: color('carousel.dot') },
  large: { ...circle(6), backgroundColor: color('carousel.dot') },
  small: { ...circle(4), backgroundColor: color('carousel.dot') },
  invisible: { opacity: 0 },
}));
