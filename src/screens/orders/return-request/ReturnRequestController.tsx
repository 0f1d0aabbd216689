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
  isReturnFiled,
  lacksReason,
  type ReturnChoices,
  requestLines,
  returnEndDate,
  returnPackages,
} from './return-lines';

type ReturnRequestControllerProps = ParamsOf<'ReturnRequest'> & { settings: readonly SystemSetting[] };

const WITHIN_DAYS = 'order_item.allow_return_within_days_shipped_for_frontend_logic_only';

export function ReturnRequestController(props: ReturnRequestControllerProps) {
  const { orderId, currencyCode, onRefreshOrder, settings } = props;
  const navigator = useNavigator();
  const { request, help } = useReturnPage(
    orderId,
    props.shipments && { shipments: props.shipments, currencyCode },
    settings,
  );
  const [choices, setChoices] = useState<ReturnChoices>({});
  // A new list at every attempt, so that the form scrolls to the first of them again.
  const [keysWithoutReason, setKeysWithoutReason] = useState<readonly string[]>([]);

  const shipments = request.data?.order.shipments ?? [];
  const packages = returnPackages(shipments, choices);
  const entries = packages.flatMap((one) => one.entries);

  function leave() {
    // A form that was opened by its URL has no callback, and perhaps no order detail beneath it.
    if (!onRefreshOrder) return navigator.replace('OrderDetail', { orderId, changedAt: Date.now() });
    onRefreshOrder();
    navigator.back();
  }

  /** Set while a return may have been filed although no reply came. */
  const isInDoubt = useRef(false);
  async function wasFiled() {
    const { order } = await fetchOrder({ id: orderId }, newRequestScope());
    isInDoubt.current = false;
    request.setData((data) => ({ ...data, order }));
    return isReturnFiled(order, entries);
  }

  const [confirm, isSending] = useRecordAction(
    async () => {
      const incomplete = entries.filter(lacksReason);
      setKeysWithoutReason(incomplete.map(({ key }) => key));
      if (incomplete.length > 0) return;
      if (isInDoubt.current && (await wasFiled())) return leave();
      isInDoubt.current = true;
      // Without a scope: leaving the screen must not abort a return that the server may have taken.
      await createReturnRequests({ orderId: Number(orderId), returnRequestLines: requestLines(entries) });
      leave();
    },
    async () => {
      const isFiled = await wasFiled();
      if (isFiled) leave();
      // The order beneath the form is out of date too.
      else onRefreshOrder?.();
      return isFiled;
    },
  );

  if (request.status === 'loading') return <ReturnRequestView status="loading" />;
  if (request.status === 'failed') return <ReturnRequestView status="failed" onRetry={request.reload} />;
  return (
    <ReturnRequestView
      status="ready"
      {...help}
      packages={packages}
      currencyCode={request.data.order.currencyCode}
      endDate={returnEndDate(shipments, getSetting(settings, WITHIN_DAYS))}
      reasons={request.data.reasons.filter(({ internalUse }) => !internalUse)}
      keysWithoutReason={keysWithoutReason}
      canConfirmRequest={entries.some(({ needReturn }) => needReturn)}
      isSending={isSending}
      onOptionChange={(key, change) => setChoices((all) => ({ ...all, [key]: { ...all[key], ...change } }))}
      onConfirmRequest={confirm}
      onCancelRequest={navigator.back}
    />
  );
}
