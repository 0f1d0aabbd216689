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
  const { request, helpProps } = useReturnPage(initialOrder?.id ?? orderId, initialOrder, settings);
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
