import { EmptyScreen, type EmptyScreenProps } from '@/components/empty-screen';
import { t } from '@/core/locale';
import { filterMessage, handleErrorMsg } from '@/helpers/errors';
import { stripHtml } from '@/helpers/html';

export interface FailureViewProps extends Omit<EmptyScreenProps, 'title' | 'buttons'> {
  /** What the request failed with. */
  failure?: unknown;
  onRetry: () => void;
}

/** Stands where something could not be loaded: what went wrong, and a button to try again. */
export function FailureView({ failure, onRetry, ...props }: FailureViewProps) {
  return (
    <EmptyScreen
      {...props}
      title={stripHtml(filterMessage(handleErrorMsg(failure)), ' ')}
      buttons={[{ title: t('ui.alert.retry'), onPress: onRetry }]}
    />
  );
}
