/*
 * Renders the loading view with different props and compares the bar positions and the number of
 * skeletons, which reveal the text alignment, the card count and whether thumbnails are drawn.
 */
import { render, screen } from '@testing-library/react-native';
import { Skeleton } from '@/components/feedback/skeleton';
import { ProductsLoadingView, type ProductsLoadingViewProps } from '.';

/**
 * Renders the view. Returns the horizontal positions of the first card's text bars, and the total number of
 * skeletons.
 */
function renderSkeletons(props: ProductsLoadingViewProps) {
  render(<ProductsLoadingView {...props} />);
  const skeletons = screen.UNSAFE_getAllByType(Skeleton).map((skeleton) => skeleton.props.bars);
  // Thumbnail skeletons get no bars, so `find` skips their undefined entries and returns the first
  // card's text skeleton.
  return [skeletons.find((bars) => bars)?.map(({ x }: { x: string }) => x), skeletons.length];
}

// With placeholders, each card has two skeletons: three cards give 6 and six cards give 12.
// Without thumbnails, four cards give 4.
test.each<[string, ProductsLoadingViewProps, [string[], number]]>([
  ['renders three cards with centred text by default', {}, [['25%', '2%', '20%', '32%'], 6]],
  [
    'renders three rows of two cards with right-aligned text',
    { numberOfColumns: 2, contentTextAlign: 'right' },
    [['50%', '5%', '40%', '65%'], 12],
  ],
  [
    'omits the thumbnail skeletons if product cards hide missing images',
    { totalItemCount: 4, thumbnailNoImageApproach: 'hidden', contentTextAlign: 'left' },
    [['0%', '0%', '0%', '0%'], 4],
  ],
])('%s', (_title, props, expected) => {
  expect(renderSkeletons(props)).toEqual(expected);
});
