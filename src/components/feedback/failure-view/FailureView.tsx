import { useEffect, useRef } from 'react';
import { EmptyScreen, type EmptyScreenProps } from '@/components/feedback/empty-screen';
import { t } from '@/core/locale';
import { filterMessage, handleErrorMsg } from '@/helpers/errors';
import { stripHtml } from '@/helpers/html';
import { connectivity } from '@/platform/connectivity';

export interface FailureViewProps extends Omit<EmptyScreenProps, 'title' | 'buttons'> {
  /** What the request failed with. */
  failure?: unknown;
  onRetry: () => void;
  /** Adds a way out, for a sheet that has no header. */
  onClose?: () => void;
}

/** Whoever has lost the connection need not press anything when it is back. */
function useReturnOfConnection(onReturn: () => void) {
  const latest = useRef(onReturn);
  latest.current = onReturn;
  useEffect(() => {
    let isLost = false;
    const hear = (connected: boolean | null) => {
      if (connected && isLost) latest.current();
      isLost = connected === false;
    };
    connectivity.query().then(hear, () => {});
    return connectivity.onChange(hear);
  }, []);
}

/** Stands where something could not be loaded: what went wrong, and a button to try again. */
export function FailureView({ failure, onRetry, onClose, ...props }: FailureViewProps) {
  useReturnOfConnection(onRetry);
  return (
    <EmptyScreen
      {...props}
      isAlert
      title={stripHtml(filterMessage(handleErrorMsg(failure)), ' ')}
      buttons={[
        { title: t('ui.alert.retry'), onPress: onRetry },
        ...(onClose ? [{ title: t('ui.alert.close'), onPress: onClose }] : []),
      ]}
    />
  );
}
