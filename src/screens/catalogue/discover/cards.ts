import type { ColorOption } from '@/core/records';

export const sanitizedColorOption = ({
  id,
  defaultImage,
  product,
  originalPrice,
  sellPrice,
}: ColorOption) => ({
  id,
  uri: defaultImage?.versions?.mobileLargeNew,
  title: product?.title,
  productCode: product?.code,
  shareUrl: product?.shareUrl,
  shareImageUrl: product?.shareImageUrl,
  originalPrice,
  sellPrice,
  product,
  defaultImage,
});

export type Card = ReturnType<typeof sanitizedColorOption>;

export const shareMessageOf = ({ productCode, title, shareUrl }: Card) =>
  [productCode, title, shareUrl].map((part) => part ?? '').join(' ');

/** Swiping one of the last three cards loads the next page. */
export const isNearEnd = (position: number, count: number) => position > count - 4;
