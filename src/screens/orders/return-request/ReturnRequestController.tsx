import { useRef, useState } from 'react';
import { fetchOrder } from '@/api/endpoints/orders';
import { createReturnRequests } from '@/api/endpoints/support';
import { newRequestScope } from '@/api/scope';
import { useRecordAction } from '@/components/hooks/action';
import { useReturnPage } from '@/components/orders/returns/use-return-page';
import { useNavigator } from '@/core/navigator';
import type { SystemSetting } from '@/core/records';
import type { ParamsOf } from '@/core/routes';
import { getSetting } from '@/core/settings';
import { ReturnRequestView } from './ReturnRequestView';
import {
  formatReturnDeadline,
  getReturnPackages,
  isReturnFiled,
  lacksReason,
  type ReturnChoices,
  toReturnRequestLines,
} from './return-lines';

type ReturnRequestControllerProps = ParamsOf<'ReturnRequest'> & { settings: readonly SystemSetting[] };

const RETURN_PERIOD_SETTING = 'order_item.allow_return_within_days_shipped_for_frontend_logic_only';

export function ReturnRequestController(props: ReturnRequestControllerProps) {
  const { orderId, currencyCode, onRefreshOrder, settings } = props;
  const navigator = useNavigator();
  const { request, helpProps } = useReturnPage(
    orderId,
    props.shipments && { shipments: props.shipments, returnRequests: props.returnRequests, currencyCode },
    settings,
  );
  const [choices, setChoices] = useState<ReturnChoices>({});
  // Set a new array on every attempt, even with the same keys, so that the form scrolls to the first missing
  // reason again.
  const [incompleteEntryKeys, setIncompleteEntryKeys] = useState<readonly string[]>([]);

  const previousOrder = request.data?.order ?? {};
  const shipments = previousOrder.shipments ?? [];
  const packages = getReturnPackages(shipments, choices);
  const entries = packages.flatMap((returnPackage) => returnPackage.entries);

  function closeForm() {
    // Without `onRefreshOrder`, the form was opened by its URL, so there may be no order detail screen to go
    // back to.
    if (!onRefreshOrder) return navigator.replace('OrderDetail', { orderId, changedAt: Date.now() });
    onRefreshOrder();
    navigator.back();
  }

  /** Whether an earlier request got no response and may have filed the return. */
  const hasUnconfirmedRequestRef = useRef(false);
  async function checkIfReturnFiled() {
    const { order } = await fetchOrder({ id: orderId }, newRequestScope());
    hasUnconfirmedRequestRef.current = false;
    request.setData((data) => ({ ...data, order }));
    return isReturnFiled(order, previousOrder, entries);
  }

  const [submitReturn, isSending] = useRecordAction(
    async () => {
      const incompleteEntries = entries.filter(lacksReason);
      setIncompleteEntryKeys(incompleteEntries.map(({ key }) => key));
      if (incompleteEntries.length > 0) return;
      if (hasUnconfirmedRequestRef.current && (await checkIfReturnFiled())) return closeForm();
      hasUnconfirmedRequestRef.current = true;
      // Don't pass a request scope. Otherwise, leaving the screen would cancel a request that the server may
      // have accepted.
      await createReturnRequests({
        orderId: Number(orderId),
        returnRequestLines: toReturnRequestLines(entries),
      });
      closeForm();
    },
    async () => {
      const isFiled = await checkIfReturnFiled();
      if (isFiled) closeForm();
      // Also refresh the order detail screen below, which shows the same outdated order.
      else onRefreshOrder?.();
      return isFiled;
    },
  );

  if (request.status === 'loading') return <ReturnRequestView status="loading" />;
  if (request.status === 'failed') return <ReturnRequestView status="failed" onRetry={request.reload} />;
  return (
    <ReturnRequestView
      status="ready"
      {...helpProps}
      packages={packages}
      currencyCode={request.data.order.currencyCode}
      returnDeadline={formatReturnDeadline(shipments, getSetting(settings, RETURN_PERIOD_SETTING))}
      reasons={request.data.reasons.filter(({ internalUse }) => !internalUse)}
      incompleteEntryKeys={incompleteEntryKeys}
      canConfirmRequest={entries.some(({ needReturn }) => needReturn)}
      isSending={isSending}
      onOptionChange={(key, change) =>
        setChoices((previousChoices) => ({
          ...previousChoices,
          [key]: { ...previousChoices[key], ...change },
        }))
      }
      onConfirmRequest={submitReturn}
      onCancelRequest={navigator.back}
    />
  );
}
