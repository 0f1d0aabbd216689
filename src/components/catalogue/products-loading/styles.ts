import { styleFactory } from '@/theme';

interface Look {
  atSide?: boolean;
  /** The width of the picture to its height. */
  ratio?: number;
}

export default styleFactory(({ atSide, ratio = 1 }: Look = {}) => ({
  list: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
  card: { flexDirection: atSide ? 'row' : 'column', justifyContent: 'space-between' },
  thumbnail: atSide ? { width: '20%', paddingTop: 5 } : {},
  picture: { width: '100%', aspectRatio: ratio },
  text: { width: atSide ? '75%' : '100%', height: 120 },
}));

/** The measures of a grid of product cards, which begins 16 points from the edges. */
export const productGrid = styleFactory((columns: number) => ({
  list: { paddingHorizontal: 16 - 16 / columns },
  cell: { paddingHorizontal: 16 / columns, paddingBottom: 16 },
  /** Where the list does not share out its width by itself. */
  column: { width: `${100 / columns}%` },
}));
