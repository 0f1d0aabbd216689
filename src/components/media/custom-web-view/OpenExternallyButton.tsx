import { TextButton } from '@/components/buttons/text-button';
import { t } from '@/core/locale';
import { useWindow } from '@/platform/window';
import styles from './styles';

/**
 * A button below an iframe that opens the page in a new browser tab. Some pages stay blank in an iframe
 * without reporting an error.
 */
export function OpenExternallyButton({ onPress }: { onPress: () => void }) {
  const { bottom } = useWindow().insets;
  return (
    <TextButton
      title={t('ui.webView.openOutside')}
      onPress={onPress}
      style={[styles().externalButton, { marginBottom: bottom }]}
      textStyle={styles().externalButtonText}
    />
  );
}
