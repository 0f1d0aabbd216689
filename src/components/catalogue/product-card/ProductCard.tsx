import { memo } from 'react';
import { useCustomerRankCode } from '@/helpers/customer-rank';
import { ProductCardController } from './ProductCardController';
import type { ProductCardProps } from './types';

/** Compares arrays item by item, because callers create new arrays on every render. */
const areValuesEqual = (value: unknown, other: unknown) =>
  Object.is(value, other) ||
  (Array.isArray(value) &&
    Array.isArray(other) &&
    value.length === other.length &&
    value.every((item, index) => Object.is(item, other[index])));

function arePropsEqual(previousProps: ProductCardProps, nextProps: ProductCardProps) {
  const propNames = new Set([...Object.keys(previousProps), ...Object.keys(nextProps)]) as Set<
    keyof ProductCardProps
  >;
  return [...propNames].every((name) => areValuesEqual(previousProps[name], nextProps[name]));
}

/** A product in a list or grid. */
export const ProductCard = memo(function ProductCard(props: ProductCardProps) {
  return <ProductCardController {...props} customerRankCode={useCustomerRankCode()} />;
}, arePropsEqual);
