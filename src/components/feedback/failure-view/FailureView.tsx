import { useEffect } from 'react';
import { EmptyView, type EmptyViewProps } from '@/components/feedback/empty-screen/EmptyView';
import { usePlainTexts } from '@/components/hooks/use-plain-texts';
import { t } from '@/core/locale';
import { filterMessage, handleErrorMsg } from '@/helpers/errors';
import { connectivity } from '@/platform/connectivity';
import { useLatest } from '@/platform/use-latest';
import { useRetryAfterSignIn } from './use-retry-after-sign-in';

export interface FailureViewProps extends Omit<EmptyViewProps, 'title' | 'buttons' | 'children'> {
  /** The request's failure, which determines the error message. */
  failure?: unknown;
  onRetry: () => void;
  /** Adds a close button, for sheets without a header. */
  onClose?: () => void;
}

/**
 * Calls `onReconnect` when the device is back online, so that the customer doesn't have to retry manually.
 */
function useOnReconnect(onReconnect: () => void) {
  const onReconnectRef = useLatest(onReconnect);
  useEffect(() => {
    let isOffline = false;
    const onConnectivityChange = (connected: boolean | null) => {
      if (connected && isOffline) onReconnectRef.current();
      isOffline = connected === false;
    };
    connectivity.query().then(onConnectivityChange, () => {});
    return connectivity.onChange(onConnectivityChange);
  }, []);
}

/** Shows why something failed to load, with a retry button. */
export function FailureView({ failure, onRetry, onClose, ...props }: FailureViewProps) {
  useOnReconnect(onRetry);
  const onPress = useRetryAfterSignIn(failure, onRetry);
  const [title] = usePlainTexts([filterMessage(handleErrorMsg(failure))]);
  return (
    <EmptyView
      {...props}
      isAlert
      title={title}
      buttons={[
        { title: t('ui.alert.retry'), onPress },
        ...(onClose ? [{ title: t('ui.alert.close'), onPress: onClose }] : []),
      ]}
    />
  );
}

/** Reloads an optional section when the device is back online. Until then, the section stays hidden. */
export function RetryOnReconnect({ onRetry }: Pick<FailureViewProps, 'onRetry'>) {
  useOnReconnect(onRetry);
  return null;
}
