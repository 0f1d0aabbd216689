import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import { color, createStyleFactory } from '@/theme';

/** Offers a retry if the code of a screen could not be downloaded. */
export function LoadingError({ onPress }: { onPress: () => void }) {
  return (
    <View style={styles().message}>
      <Text role="alert" style={styles().text}>
        {t('ui.networkConnectionError.subtitle')}
      </Text>
      <Button text={t('ui.networkConnectionError.button')} onPress={onPress} />
    </View>
  );
}

const styles = createStyleFactory(() => ({
  // Set an opaque background, because the background of a modal route is semi-transparent.
  message: { flex: 1, justifyContent: 'center', gap: 24, padding: 24, backgroundColor: color('background') },
  text: { fontSize: 16, textAlign: 'center' },
}));
