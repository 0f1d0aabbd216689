import { color, styleFactory } from '@/theme';

// The shadow keeps the dots visible on a picture of their own colour.
const circle = (size: number) => ({
  width: size,
  height: size,
  borderRadius: size / 2,
  boxShadow: '0 0 2px rgba(0,0,0,0.5)',
});

export default styleFactory(({ width = 0 }: { width?: number } = {}) => ({
  container: { flexGrow: 1, backgroundColor: 'transparent' },
  page: { flexGrow: 1, justifyContent: 'center', backgroundColor: 'transparent' },
  dots: {
    position: 'absolute',
    zIndex: 1,
    top: '90%',
    left: width / 2 - 80,
    width: 160,
    height: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  // Puts the first dot in the middle of the window.
  row: { position: 'absolute', left: 69, flexDirection: 'row', alignItems: 'center' },
  dotBox: { width: 22, height: 20, alignItems: 'center', justifyContent: 'center' },
  active: { ...circle(8), backgroundColor: color('carousel.dotActive') },
  inactive: { ...circle(8), backgroundColor: color('carousel.dot') },
  large: { ...circle(6), backgroundColor: color('carousel.dot') },
  small: { ...circle(4), backgroundColor: color('carousel.dot') },
  invisible: { opacity: 0 },
}));
