import { useDeferredValue, useMemo, useState } from 'react';
import { createLocalError } from '@/api/error';
import { useRequest } from '@/components/hooks/request';
import { useOnNewDay } from '@/components/hooks/use-shop-day';
import { LOADING_STEPS, type LoadProductOptions, type LoadProgress, loadProduct } from './load-product';

/**
 * Loads a product, and returns what has loaded so far. On a new day, revalidates the product and then
 * replaces everything at once, so that the page keeps its scroll position and a half-written review.
 */
export function useProduct(options: LoadProductOptions) {
  const [progress, setProgress] = useState<LoadProgress>({
    product: options.routeSku.product ?? {},
    productAddons: [],
    siblingsSkuIds: [],
    skuStore: [],
    loadingSteps: LOADING_STEPS,
  });
  const { status, data, failure, reload, revalidate } = useRequest((scope) =>
    loadProduct(options, scope, (update) =>
      setProgress((previousProgress) => ({ ...previousProgress, ...update })),
    ),
  );
  useOnNewDay(revalidate);

  const pageState = useMemo(
    () => ({
      // While the product is being revalidated, `data` is the old product, and `progress` has parts of the new
      // one.
      ...progress,
      ...data,
      loadingSteps: status === 'loading' ? progress.loadingSteps : [],
      // An expired session cancels the load without a failure. Create one, because the page shows the button to
      // retry only after a failure.
      failure: status === 'failed' ? (failure ?? createLocalError()) : undefined,
    }),
    [progress, data, status, failure],
  );
  // A cached product arrives before the first paint. Defer it, to avoid delaying the paint.
  return { ...useDeferredValue(pageState), reload };
}
