import { useState } from 'react';
import { RetryOnReconnect } from '@/components/feedback/failure-view';
import { useIsForeground } from '@/components/hooks/use-foreground';
import { useIsFocused } from '@/core/navigator';
import { HomeView } from './HomeView';
import { useClosedTable } from './use-closed-table';

interface HomeControllerProps {
  code: string;
  template: string;
  isTableSelected: boolean;
  /** The ID of the cart in the current commerce channel. */
  cartId?: string;
}

export function HomeController({ code, template, isTableSelected, cartId }: HomeControllerProps) {
  const isFocused = useIsFocused();
  const isActive = useIsForeground() && isFocused;
  const tableRequest = useClosedTable(cartId, isTableSelected && isActive);
  const [refreshing, setRefreshing] = useState(false);
  return (
    <>
      {tableRequest.status === 'failed' && <RetryOnReconnect onRetry={tableRequest.reload} />}
      <HomeView
        // Remount the view if the customer switches to an order method with another home page, so that the new
        // page starts at the top.
        key={code}
        code={code}
        template={template}
        isActive={isActive}
        refreshing={refreshing}
        onRefresh={() => setRefreshing(true)}
        onRefreshed={() => setRefreshing(false)}
      />
    </>
  );
}
