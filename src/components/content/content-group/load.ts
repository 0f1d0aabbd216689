import { fetchContentGroup, fetchContentGroupByCode } from '@/api/endpoints/content';
import { prefetch } from '@/api/prefetch';
import type { RequestScope } from '@/api/scope';
import type { ContentGroupLine } from '@/core/records';
import { stateStore } from '@/core/store';
import { fetchGroupProducts, getProductsPrefetchKey } from '../widgets/product-group/group-products';
import { isLazyTemplate, loadLazyTemplates } from './templates/LazyTemplate';

/** A number is a group's id; a text is its code, also when it reads as a number. */
export type GroupReference = number | string;

export async function loadContentGroup(reference: GroupReference, scope: RequestScope) {
  const reply =
    typeof reference === 'number'
      ? fetchContentGroup({ id: reference }, scope)
      : fetchContentGroupByCode({ code: reference }, scope);
  return (await reply).contentGroup;
}

/** About how high each template is on a phone, in points. What guests do not see counts as nothing. */
const USUAL_HEIGHTS = new Map([
  ['Banner', 190],
  ['Banner2Col', 250],
  ['Banner3Col', 250],
  ['Banner4Col', 250],
  ['Carousel', 300],
  ['List', 40],
  ['StoreBrandLogoList', 150],
  ['Text', 40],
]);
const PRODUCTS_HEIGHT = 600;
const SCREENFUL = 900;

/** How many lines it takes to fill a phone's screen. */
export function countFirstScreenful(lines: readonly Pick<ContentGroupLine, 'template' | 'linkTargetType'>[]) {
  let height = 0;
  const last = lines.findIndex(({ template, linkTargetType }) => {
    const isProducts = linkTargetType === 'ProductGroup' || template === 'ProductGroup';
    height += isProducts ? PRODUCTS_HEIGHT : (USUAL_HEIGHTS.get(template ?? '') ?? 0);
    return height >= SCREENFUL;
  });
  return last < 0 ? lines.length : last + 1;
}

/** A group's name among what is loaded ahead. */
export const groupAhead = (reference?: GroupReference) => `content group ${JSON.stringify(reference)}`;

const loadGroupAhead = (reference: GroupReference) =>
  prefetch(groupAhead(reference), (scope) => loadContentGroup(reference, scope));

/** Requests a group and what its first screenful needs, so that the answers are there when it renders. */
export async function prefetchContentGroup(reference: GroupReference) {
  const all = (await loadGroupAhead(reference)).contentGroupLines ?? [];
  const lines = all.slice(0, countFirstScreenful(all));
  // The profile may still be on its way, but the login is stored.
  const isLoggedIn = Boolean(stateStore.getState().login.auth.userId);
  await Promise.all([
    lines.some(({ template }) => isLazyTemplate(template, isLoggedIn)) && loadLazyTemplates(),
    ...lines.map(({ linkTargetType, linkTargetId }) => {
      if (!linkTargetId) return undefined;
      if (linkTargetType === 'ProductGroup') {
        return prefetch(getProductsPrefetchKey(linkTargetId), (scope) =>
          fetchGroupProducts(linkTargetId, scope),
        );
      }
      return linkTargetType === 'ContentGroup' ? loadGroupAhead(linkTargetId) : undefined;
    }),
  ]);
}
