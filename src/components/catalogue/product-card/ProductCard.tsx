import { memo } from 'react';
import { useCustomerRankCode } from '@/helpers/customer-rank';
import { ProductCardController } from './ProductCardController';
import type { ProductCardProps } from './types';

/** Compares arrays by their members, since callers rebuild them at every render. */
const isSame = (one: unknown, other: unknown) =>
  Object.is(one, other) ||
  (Array.isArray(one) &&
    Array.isArray(other) &&
    one.length === other.length &&
    one.every((member, index) => Object.is(member, other[index])));

function areSame(one: ProductCardProps, other: ProductCardProps) {
  const names = new Set([...Object.keys(one), ...Object.keys(other)]) as Set<keyof ProductCardProps>;
  return [...names].every((name) => isSame(one[name], other[name]));
}

/** One product in a list or grid. */
export const ProductCard = memo(function ProductCard(props: ProductCardProps) {
  return <ProductCardController {...props} customerRankCode={useCustomerRankCode()} />;
}, areSame);
