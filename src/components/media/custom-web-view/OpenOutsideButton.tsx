import { TextButton } from '@/components/buttons/text-button';
import { t } from '@/core/locale';
import { useWindow } from '@/platform/window';
import styles from './styles';

/** Stands below a frame in a browser, since some pages refuse to be framed and nobody hears of it. */
export function OpenOutsideButton({ onPress }: { onPress: () => void }) {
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
