import { useState } from 'react';
import { useIsForeground } from '@/components/hooks/use-foreground';
import { useIsFocused } from '@/core/navigator';
import { HomeView } from './HomeView';

export function HomeController({ code, template }: { code: string; template: string }) {
  const isFocused = useIsFocused();
  const isForeground = useIsForeground();
  const [refreshing, setRefreshing] = useState(false);
  return (
    <HomeView
      // Remount the view if the customer switches to an order method with another home page, so that the new
      // page starts at the top.
      key={code}
      code={code}
      template={template}
      isActive={isFocused && isForeground}
      refreshing={refreshing}
      onRefresh={() => setRefreshing(true)}
      onRefreshed={() => setRefreshing(false)}
    />
  );
}
