import { TextButton } from '@/components/buttons/text-button';
import { t } from '@/core/locale';
import { useWindow } from '@/platform/window';
import styles from './styles';

/** Shown below an iframe in a browser, because some pages refuse to be framed without reporting an error. */
export function OpenExternallyButton({ onPress }: { onPress: () => void }) {
  const { bottom } = useWindow().insets;
  return (
    <TextButton
      title={t('ui.webView.openOutside')}
      onPress={onPress}
      style={[styles().outside, { marginBottom: bottom }]}
      textStyle={styles().outsideText}
    />
  );
}
