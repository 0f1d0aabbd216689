import { startTransition, useCallback, useEffect, useRef, useState } from 'react';
import { useRequestScope } from '@/api/scope';
import { useOnNewDay } from '@/components/hooks/use-shop-day';
import { useLatest } from '@/platform/use-latest';
import { type LoadProductOptions, loadProduct, type ProductPageState } from './load-product';

/**
 * Loads a product in steps, and returns what has loaded so far. On a new day, silently reloads the product
 * and then replaces everything at once, so that the page keeps its scroll position and a half-written review.
 */
export function useProduct(options: LoadProductOptions): ProductPageState & { reload: () => void } {
  const scope = useRequestScope();
  const [pageState, setPageState] = useState<ProductPageState>({
    product: options.routeSku.product ?? {},
    productAddons: [],
    siblingsSkuIds: [],
    skuStore: [],
    loadingSteps: ['init', 'addons', 'noCache'],
  });
  const optionsRef = useLatest(options);

  const loadCountRef = useRef(0);
  const load = useCallback(
    (onUpdate: (update: Partial<ProductPageState>) => void) => {
      loadCountRef.current += 1;
      const loadNumber = loadCountRef.current;
      return loadProduct(optionsRef.current, scope, (update) => {
        const isLatestLoad = loadNumber === loadCountRef.current && !scope.isClosed();
        if (isLatestLoad) onUpdate(update);
        return isLatestLoad;
      });
    },
    [scope],
  );
  const reload = useCallback(
    () =>
      void load((update) =>
        // A cached product arrives before the first paint. Render it in a transition, to avoid delaying the
        // paint.
        startTransition(() => setPageState((previousState) => ({ ...previousState, ...update }))),
      ),
    [load],
  );
  useEffect(reload, [reload]);

  async function revalidate() {
    let newState: Partial<ProductPageState> = {};
    await load((update) => {
      newState = { ...newState, ...update };
    });
    if (newState.failure) return false;
    if (newState.loadingSteps?.length === 0)
      setPageState((previousState) => ({ ...previousState, ...newState }));
    return true;
  }
  const hasLoaded = pageState.loadingSteps.length === 0 && !pageState.failure;
  useOnNewDay(() => (hasLoaded ? revalidate() : reload()));

  return { ...pageState, reload };
}
