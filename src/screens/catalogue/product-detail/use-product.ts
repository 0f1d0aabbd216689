import { startTransition, useCallback, useEffect, useRef, useState } from 'react';
import { useRequestScope } from '@/api/scope';
import { useLatest } from '@/platform/use-latest';
import { type LoadProductOptions, loadProduct, type ProductPageState } from './load-product';

/** Loads a product in steps, and returns what has loaded so far. */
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
  const reload = useCallback(() => {
    loadCountRef.current += 1;
    const loadNumber = loadCountRef.current;
    void loadProduct(optionsRef.current, scope, (update) => {
      const isLatestLoad = loadNumber === loadCountRef.current && !scope.isClosed();
      // A cached product arrives before the first paint. Render it in a transition, to avoid delaying the
      // paint.
      if (isLatestLoad)
        startTransition(() => setPageState((previousState) => ({ ...previousState, ...update })));
      return isLatestLoad;
    });
  }, [scope]);
  useEffect(reload, [reload]);

  return { ...pageState, reload };
}
