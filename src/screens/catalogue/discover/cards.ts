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

export const getShareMessage = ({ productCode, title, shareUrl }: Card) =>
  [productCode, title, shareUrl].map((part) => part ?? '').join(' ');

/** Returns whether the card at `index` is one of the last three. Swiping one of them loads the next page. */
export const isNearEnd = (index: number, cardCount: number) => index > cardCount - 4;
