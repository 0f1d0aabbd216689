import { render, screen } from '@testing-library/react-native';
import { Skeleton } from '@/components/feedback/skeleton';
import { ProductsLoadingView, type ProductsLoadingViewProps } from '.';

/** Where the text bars of the first card begin, and how many shapes there are in all. */
function draw(props: ProductsLoadingViewProps) {
  render(<ProductsLoadingView {...props} />);
  const shapes = screen.UNSAFE_getAllByType(Skeleton).map((shape) => shape.props.bars);
  return [shapes.find((bars) => bars)?.map(({ x }: { x: string }) => x), shapes.length];
}

test.each<[ProductsLoadingViewProps, [string[], number]]>([
  [{}, [['25%', '2%', '20%', '32%'], 6]],
  [{ numberOfColumns: 2, contentTextAlign: 'right' }, [['50%', '5%', '40%', '65%'], 12]],
  [
    { totalItemCount: 4, thumbnailNoImageApproach: 'hidden', contentTextAlign: 'left' },
    [['0%', '0%', '0%', '0%'], 4],
  ],
])('%p', (props, expected) => {
  expect(draw(props)).toEqual(expected);
});
