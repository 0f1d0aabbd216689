import { fetchContentGroup, fetchContentGroupByCode } from '@/api/endpoints/content';
import { prefetch } from '@/api/prefetch';
import type { RequestScope } from '@/api/scope';
import type { ContentGroupLine } from '@/core/records';
import { stateStore } from '@/core/store';
import { fetchGroupProducts, getProductsPrefetchKey } from '../widgets/product-group/group-products';
import { isLazyTemplate, loadLazyTemplates } from './templates/LazyTemplate';

/** A group's ID (a number) or its code (a string, even if it only contains digits). */
export type GroupReference = number | string;

export async function loadContentGroup(reference: GroupReference, scope: RequestScope) {
  const request =
    typeof reference === 'number'
      ? fetchContentGroup({ id: reference }, scope)
      : fetchContentGroupByCode({ code: reference }, scope);
  return (await request).contentGroup;
}

/**
 * Each template's estimated height on a phone, in points. Templates that only members see are omitted and
 * count as 0.
 */
const ESTIMATED_TEMPLATE_HEIGHTS = new Map([
  ['Banner', 190],
  ['Banner2Col', 250],
  ['Banner3Col', 250],
  ['Banner4Col', 250],
  ['Carousel', 300],
  ['List', 40],
  ['StoreBrandLogoList', 150],
  ['Text', 40],
]);
const ESTIMATED_PRODUCT_GROUP_HEIGHT = 600;
const ESTIMATED_SCREEN_HEIGHT = 900;

/** Returns how many lines it takes to fill a phone's screen. */
export function countFirstScreenLines(
  lines: readonly Pick<ContentGroupLine, 'template' | 'linkTargetType'>[],
) {
  let height = 0;
  const lastLineIndex = lines.findIndex(({ template, linkTargetType }) => {
    const isProductGroup = linkTargetType === 'ProductGroup' || template === 'ProductGroup';
    height += isProductGroup
      ? ESTIMATED_PRODUCT_GROUP_HEIGHT
      : (ESTIMATED_TEMPLATE_HEIGHTS.get(template ?? '') ?? 0);
    return height >= ESTIMATED_SCREEN_HEIGHT;
  });
  return lastLineIndex < 0 ? lines.length : lastLineIndex + 1;
}

export const getGroupPrefetchKey = (reference?: GroupReference) =>
  `content group ${JSON.stringify(reference)}`;

const prefetchGroup = (reference: GroupReference) =>
  prefetch(getGroupPrefetchKey(reference), (scope) => loadContentGroup(reference, scope));

/** Prefetches a group, and the data and templates of the lines that fill the first screen. */
export async function prefetchContentGroup(reference: GroupReference) {
  const allLines = (await prefetchGroup(reference)).contentGroupLines ?? [];
  const firstScreenLines = allLines.slice(0, countFirstScreenLines(allLines));
  // Check the stored session, because the user's profile may still be loading.
  const isLoggedIn = Boolean(stateStore.getState().login.auth.userId);
  await Promise.all([
    firstScreenLines.some(({ template }) => isLazyTemplate(template, isLoggedIn)) && loadLazyTemplates(),
    ...firstScreenLines.map(({ linkTargetType, linkTargetId }) => {
      if (!linkTargetId) return undefined;
      if (linkTargetType === 'ProductGroup') {
        return prefetch(getProductsPrefetchKey(linkTargetId), (scope) =>
          fetchGroupProducts(linkTargetId, scope),
        );
      }
      return linkTargetType === 'ContentGroup' ? prefetchGroup(linkTargetId) : undefined;
    }),
  ]);
}
