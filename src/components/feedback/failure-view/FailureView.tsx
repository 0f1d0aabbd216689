import { useEffect, useRef } from 'react';
import { EmptyView, type EmptyViewProps } from '@/components/feedback/empty-screen/EmptyView';
import { usePlainTexts } from '@/components/hooks/use-plain-texts';
import { t } from '@/core/locale';
import { filterMessage, handleErrorMsg } from '@/helpers/errors';
import { connectivity } from '@/platform/connectivity';
import { useSignedInRetry } from './use-signed-in-retry';

export interface FailureViewProps extends Omit<EmptyViewProps, 'title' | 'buttons' | 'children'> {
  /** What the request failed with. */
  failure?: unknown;
  onRetry: () => void;
  /** Adds a close button, for a sheet that has no header. */
  onClose?: () => void;
}

/** Calls back when the connection returns, so that the customer need not press retry. */
function useReturnOfConnection(onReturn: () => void) {
  const latest = useRef(onReturn);
  latest.current = onReturn;
  useEffect(() => {
    let isLost = false;
    const onChange = (connected: boolean | null) => {
      if (connected && isLost) latest.current();
      isLost = connected === false;
    };
    connectivity.query().then(onChange, () => {});
    return connectivity.onChange(onChange);
  }, []);
}

/** Shows why something failed to load, with a retry button. */
export function FailureView({ failure, onRetry, onClose, ...props }: FailureViewProps) {
  useReturnOfConnection(onRetry);
  const onPress = useSignedInRetry(failure, onRetry);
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

/** For an optional section that failed to load: renders nothing, and retries when the connection is back. */
export function RetryOnReconnect({ onRetry }: Pick<FailureViewProps, 'onRetry'>) {
  useReturnOfConnection(onRetry);
  return null;
}
