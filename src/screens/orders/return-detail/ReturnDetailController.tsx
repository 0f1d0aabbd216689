import { fetchOrder } from '@/api/endpoints/orders';
import { useRequestScope } from '@/api/scope';
import { useOnReturn } from '@/components/hooks/use-foreground';
import { useReturnPage } from '@/components/orders/returns/use-return-page';
import type { SystemSetting } from '@/core/records';
import type { ParamsOf } from '@/core/routes';
import { getFiledReturns } from './filed-returns';
import { ReturnDetailView } from './ReturnDetailView';

type ReturnDetailControllerProps = ParamsOf<'ReturnDetail'> & { settings: readonly SystemSetting[] };

export function ReturnDetailController({
  order: initialOrder,
  orderId,
  settings,
}: ReturnDetailControllerProps) {
  const id = initialOrder?.id ?? orderId;
  const { request, helpProps } = useReturnPage(id, initialOrder, settings);
  const scope = useRequestScope();
  // Refresh the status of the returns. Customers come back to check whether they get their money back.
  useOnReturn(() =>
    fetchOrder({ id }, scope).then(
      ({ order }) => request.setData((data) => ({ ...data, order })),
      () => false,
    ),
  );
  if (request.status === 'loading') return <ReturnDetailView status="loading" />;
  if (request.status === 'failed') return <ReturnDetailView status="failed" onRetry={request.reload} />;

  const { order, reasons } = request.data;
  return (
    <ReturnDetailView
      status="ready"
      {...helpProps}
      returnRequests={getFiledReturns(order, reasons)}
      currencyCode={order.currencyCode}
    />
  );
}
