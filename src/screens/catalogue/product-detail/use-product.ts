import { startTransition, useCallback, useEffect, useRef, useState } from 'react';
import { useRequestScope } from '@/api/scope';
import { loadProduct, type ProductParts, type Wanted } from './load-product';

/** The parts of the product that have loaded so far. */
export function useProduct(wanted: Wanted): ProductParts & { reload: () => void } {
  const scope = useRequestScope();
  const [parts, setParts] = useState<ProductParts>({
    product: wanted.given.product ?? {},
    productAddons: [],
    siblingsSkuIds: [],
    skuStore: [],
    pending: ['init', 'addons', 'noCache'],
  });
  const latest = useRef(wanted);
  latest.current = wanted;

  const runs = useRef(0);
  const reload = useCallback(() => {
    runs.current += 1;
    const own = runs.current;
    void loadProduct(latest.current, scope, (part) => {
      const isAwaited = own === runs.current && !scope.isClosed();
      // A product from the device's cache arrives before the first paint, and must not delay it.
      if (isAwaited) startTransition(() => setParts((known) => ({ ...known, ...part })));
      return isAwaited;
    });
  }, [scope]);
  useEffect(reload, [reload]);

  return { ...parts, reload };
}
