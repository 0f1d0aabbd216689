import { createStyleFactory } from '@/theme';

interface Look {
  atSide?: boolean;
  /** The image's aspect ratio. */
  ratio?: number;
}

export default createStyleFactory(({ atSide, ratio = 1 }: Look = {}) => ({
  list: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
  card: { flexDirection: atSide ? 'row' : 'column', justifyContent: 'space-between' },
  thumbnail: atSide ? { width: '20%', paddingTop: 5 } : {},
  picture: { width: '100%', aspectRatio: ratio },
  text: { width: atSide ? '75%' : '100%', height: 120 },
}));

/** The spacing of a product grid, which leaves 16 points at the edges. */
export const productGrid = createStyleFactory((columns: number) => ({
  list: { paddingHorizontal: 16 - 16 / columns },
  cell: { paddingHorizontal: 16 / columns, paddingBottom: 16 },
  /** For containers that do not size their columns themselves. */
  column: { width: `${100 / columns}%` },
}));
